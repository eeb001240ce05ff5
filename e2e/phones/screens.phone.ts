import type {RouteParams, ScreenName} from '#/types/navigation';
import {phoneVisit} from './phoneVisit';

type Screen = {[Route in ScreenName]: [Route, sees: string, params?: RouteParams[Route]]}[ScreenName];

/** Each screen, and a text that it shows. */
const screens: Screen[] = [
  ['CoinInfoScreen', 'Bitcoin', {item: {id: 1}}],
  ['AuthScreen', 'Sign in'],
  ['MarketCapNotifsScreen', 'Add alert'],
  ['FontScreen', 'Font size'],
];

phoneVisit('every screen opens', async ({see, open}) => {
  await see('tablist');
  for (const [route, text, params] of screens) {
    await open(route, params);
    await see(text);
  }
});
