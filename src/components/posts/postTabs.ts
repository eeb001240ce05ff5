import {AppConstants} from '#/constants/AppConstants';
import type {RootState} from '#/store/store';

type Params = Partial<RootState['app']['selvar_params']> | null | undefined;

/** The tabs of the posts platform in the user's order. Those that it doesn't name come first, as they are. */
export function postTabs(params: Params) {
  const order: number[] = params?.tab_order ?? [];
  return [...AppConstants.selvarTabs].sort((a, b) => order.indexOf(a.key) - order.indexOf(b.key));
}

/** The key of the shown tab: the app remembers the place. */
export const shownPostTab = ({selvar_params, active_selvar_tab}: RootState['app']) =>
  postTabs(selvar_params)[active_selvar_tab]?.key;
