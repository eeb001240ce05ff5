import {loadOtherFonts} from '#/platform/drawing/fonts';
import {whenStill} from '#/platform/drawing/stillness';
import {store} from '#/store/store';
import {utils} from '#/utils';
import type {Later} from '#/components/later';
import {screens, tabs} from '../navigation/routes';
import {tabOrder} from '../navigation/tabOrder';
import {dialogs} from '../overlays/dialogs';
import {setRun} from './run';

/** The first screen comes to rest before the others are fetched, which make room for touches; in milliseconds. */
const REST = 1500;
const PAUSE = 50;

/** Fetches the screen that a later launch opens, while the start request runs and the navigation is drawn. */
export async function fetchFirstScreen() {
  const {agreed, screen_data, selvar_enabled, style_params} = store.getState().app;
  if (!agreed) return;
  const wanted = screen_data ?? {screen: 'MainTabs'};
  const askedTab = wanted.screen === 'MainTabs' ? wanted.params?.screen : undefined;
  const [firstTab] = tabOrder(style_params.main_screen, selvar_enabled);
  const routes: Partial<Record<string, Later>> = {...screens, ...tabs, MainTabs: tabs[askedTab ?? firstTab]};
  await routes[wanted.screen]?.fetch?.().catch(() => {});
}

let isAhead = false;

/** Fetches all other tabs, screens and dialogs, once in a run, so that they open at once. */
export async function fetchAhead() {
  if (isAhead) return;
  isAhead = true;
  await utils.asyncDelay(REST);
  loadOtherFonts();
  // The first screen does without gestures and most animations, and all others need them.
  await import('./libraries').catch(() => {});
  setRun({isSettled: true});
  for (const {fetch} of [tabs, screens, dialogs].flatMap(parts => Object.values<Later>(parts))) {
    if (!fetch) continue;
    await new Promise<void>(whenStill);
    // One that can't be had now is fetched when it is opened.
    await fetch().catch(() => {});
    await utils.asyncDelay(PAUSE);
  }
}
