import type {ScreenName} from '#/types/navigation';
import {action, reducer, setter} from '../core/slice';

export const navRouteSetAction = action('NAV_ROUTE_SET', 'route')<ScreenName>();
export const navActiveTabSetAction = action('NAV_ACTIVE_TAB_SET', 'tab')<number>();

const initialState = {
  prev: null as ScreenName | null,
  /** The deepest focused route: a tab's own, never the one that holds the tabs. */
  current: null as ScreenName | null,
  tab: null as number | null,
};
export type NavState = typeof initialState;

export const NavReducer = reducer(initialState, {
  NAV_ROUTE_SET: (state, {route}: ReturnType<typeof navRouteSetAction>) => ({
    ...state,
    prev: state.current,
    current: route,
  }),
  ...setter<NavState>()(navActiveTabSetAction),
});
