/**
 * Turns route names and viewing times into the words used in analytics events. Routes are looked
 * up among the table's own keys, so an unlisted route, or an inherited name such as toString,
 * gives an empty string. Some routes share a name, as the three search screens do, and can't be
 * told apart in a report. Times go through a table of upper bounds.
 */
const screens: Record<string, string> = {
  News: 'News',
  Settings: 'Settings',
  Market: 'Market Cap',
  Portfolio: 'Trevano',
  ReadNewsScreen: 'Post',
  AddCoinScreen: 'Add Coin',
  CoreScreen: 'Onboarding',
  NewsScreen: 'News',
  CustomizeFeedScreen: 'Manage MyFeed',
  NewsSearchScreen: 'Search',
  CoinsSearchScreen: 'Search',
  ExchangesSearchScreen: 'Search',
  SimilarNewsScreen: 'Related News',
  SuggestNewsScreen: 'OfferArticle',
  PolicyScreen: 'Disclaimer',
  BookmarksScreen: 'Bookmarks',
  SIDEBAR: 'Sidebar',
  CoinsScreen: 'MarketCap',
  CoinInfoScreen: 'MarketCap Coin Profile',
  NotificationCenterScreen: 'Notification Center',
  MarketCapNotifsScreen: 'MarketCap Alerts',
  CoinNotifications: 'Coin Alerts',
  NotifScreen: 'AddAlert',
  ExchangesScreen: 'MarketList',
  ExchangeInfoScreen: 'Market',
  FolioScreen: 'Trevano',
  FolioCoinInfoScreen: 'Coin Profile',
  FolioTransactionScreen: 'Add Purchase',
  SettingsScreen: 'Settings',
  SubSettingsScreen: 'Settings Appearance',
  FolioSecurityScreen: 'Settings Security',
  SecurityScreen: 'EnterPasscode',
  FolioBackupScreen: 'ManageBackups',
  OfflineModeScreen: 'Settings OfflineMode',
  FeedbackScreen: 'Feedback',
};

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** Each bound belongs to its own row. */
const viewIntervals: [upTo: number, label: string][] = [
  [3 * SECOND, '0-3 secs'],
  [10 * SECOND, '3-10 secs'],
  [30 * SECOND, '10-30 secs'],
  [MINUTE, '30-60 secs'],
  [3 * MINUTE, '1-3 mins'],
  [10 * MINUTE, '3-10 mins'],
  [30 * MINUTE, '10-30 mins'],
  [60 * MINUTE, '30-60 mins'],
  [Infinity, '1+ hours'],
];

/** No view at all: events with this time are not sent. */
export const NO_VIEW = '0 secs';

/**
 * Takes the first row whose bound isn't below the time, so the rows must stay in rising order:
 * 3001 passes 3000 and gets '3-10 secs'. Infinity ends the table, so a row is found for each time
 * from a second up. A negative time and NaN fail the first comparison and give NO_VIEW.
 */
export const getViewInterval = (milliseconds: number) =>
  milliseconds >= SECOND ? viewIntervals.find(([upTo]) => milliseconds <= upTo)![1] : NO_VIEW;

/** The name of a route in analytics events. */
export const appScreen2Analytics = (route: string) => (Object.hasOwn(screens, route) ? screens[route] : '');
