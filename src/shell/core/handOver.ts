import {StackActions} from '@react-navigation/native';
import {navigationRef} from '#/platform/exchange/navigation';
import {appGoToScreen} from '#/store/slices/app';
import {navActiveTabSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import type {ScreenName} from '#/types/navigation';
import {setBarStyle} from './barStyle';
import {getRun, setRun} from './run';

/** A second one opens over the first. */
const stacked: ScreenName[] = ['CoinInfoScreen', 'ReadNewsScreen'];

/** Opens the screen that was asked for, else the tabs. */
export function goOn() {
  const {app, nav} = store.getState();
  const {screen, params, activateTab} = app.screen_data ?? {screen: 'MainTabs' as const};
  if (screen === nav.current && stacked.includes(screen)) {
    navigationRef.dispatch(StackActions.push(screen, params ?? undefined));
  } else {
    // The record's type has made sure that screen and params belong together.
    (navigationRef.navigate as (screen: string, params?: object) => void)(screen, params ?? undefined);
  }
  if (activateTab) store.dispatch(navActiveTabSetAction(activateTab));
  if (app.screen_data) setTimeout(() => store.dispatch(appGoToScreen(null)), 0);
}

/** Leaves the start for the app, once in a run. While the splash still lies over it, the tabs are drawn behind. */
export function handOver() {
  if (getRun().navigated) return;
  setRun({navigated: true});
  goOn();
  setBarStyle();
}
