import {AppConstants} from '#/constants/AppConstants';
import type {TabRoute} from '#/types/navigation';
import type {StyleParams} from '#/types/settings';

type MainScreen = StyleParams['main_screen'];

const orders: Record<MainScreen, TabRoute[]> = {
  News: ['News', 'Market', 'Selvar', 'Portfolio'],
  Coins: ['Market', 'News', 'Selvar', 'Portfolio'],
  Folio: ['Portfolio', 'News', 'Market', 'Selvar'],
  Selvar: ['Selvar', 'News', 'Market', 'Portfolio'],
};

/** The bottom tabs, beginning with the user's main screen, on which the app opens. */
export function tabOrder(mainScreen: MainScreen | undefined, hasSelvar: boolean): TabRoute[] {
  const wanted = mainScreen === 'Selvar' && !hasSelvar ? 'News' : (mainScreen ?? 'News');
  return [...orders[wanted].filter(tab => tab !== 'Selvar' || hasSelvar), 'Settings'];
}

/** The index by which the `nav` slice knows a tab. */
export const indexOfTab = (tab: TabRoute): number =>
  AppConstants.tabIndexes[AppConstants.tabBar[tab].tabIndex];

export const isTab = (route: string): route is TabRoute => Object.hasOwn(AppConstants.tabBar, route);
