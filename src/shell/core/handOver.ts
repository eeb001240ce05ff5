import {StackActions} from '@react-navigation/native';
import {navigationRef} from '#/platform/exchange/navigation';
import {appGoToScreen} from '#/store/slices/app';
import {navActiveTabSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import type {RouteParams, ScreenName} from '#/types/navigation';
import {isTab} from '../navigation/tabOrder';
import {setBarStyle} from './barStyle';
import {canGoOn} from './moment';
import {getRun, setRun} from './run';

/** Each opens over all that is open, also over another of its kind and over what was begun on that one. */
const stacked: ScreenName[] = ['CoinInfoScreen', 'ReadNewsScreen', 'SelvarReadPostScreen', 'UserInfoScreen'];

/** Goes back to the screen where it is open already. The type of what was asked for holds screen and params together. */
const open = (screen: ScreenName, params?: object) =>
  (navigationRef.navigate as (...route: unknown[]) => void)(screen, params, {pop: true});

/** A post that is in front stays there, with the comment that is being written, and only turns to its comments. */
function isPostInFront(screen: ScreenName, params?: object) {
  const front = navigationRef.getCurrentRoute();
  const idOf = (given?: object) => (given as Partial<RouteParams['SelvarReadPostScreen']>)?.item?.id;
  return screen === 'SelvarReadPostScreen' && screen === front?.name && idOf(front.params) === idOf(params);
}

/** Opens the screen that was asked for, else the tabs. */
export function goOn() {
  const {app} = store.getState();
  const {screen, params, activateTab} = app.screen_data ?? {screen: 'MainTabs' as const};
  const given = params ?? undefined;
  if (isTab(screen)) open('MainTabs', {screen});
  else if (stacked.includes(screen) && !isPostInFront(screen, given))
    navigationRef.dispatch(StackActions.push(screen, given));
  else open(screen, given);

  if (activateTab) store.dispatch(navActiveTabSetAction(activateTab));
  if (app.screen_data) setTimeout(() => store.dispatch(appGoToScreen(null)), 0);
}

/** Whether the tabs can be drawn together with the start, on which they lie. */
export function beginsWithTabs() {
  const {app} = store.getState();
  return !app.screen_data && canGoOn({app, run: getRun()});
}

/** Leaves the start for the app, once in a run. While the splash still lies over it, the tabs are drawn behind. */
export function handOver() {
  if (getRun().navigated) return;
  setRun({navigated: true});
  goOn();
  setBarStyle();
}

/** Done when something lies over the start; the tabs do from the first drawing on, whenever they can. */
export const startLeft = () =>
  new Promise<void>(resolve => {
    const look = () => {
      const {current} = store.getState().nav;
      if (current === 'CoreScreen' || (current === null && !beginsWithTabs())) return;
      unfollow();
      resolve();
    };
    const unfollow = store.subscribe(look);
    look();
  });
