import type {IconName} from '#/icons/names';
import type {TranslationKey} from '#/translations';
import type {TabRoute} from '#/types/navigation';
import {BOOKMARKS, FEED, LATEST_TAB} from './newsLists';

/** The fixed index of each bottom tab. No tab has index 4. */
const tabIndexes = {NEWS: 1, COINS: 2, SELVAR: 6, FOLIO: 3, SETTINGS: 5} as const;

type Tab = {tabIndex: keyof typeof tabIndexes; text: TranslationKey; icon: IconName};

export const navigation = {
  tabIndexes,
  tabBar: {
    News: {tabIndex: 'NEWS', text: 'news.title', icon: 'tab_news'},
    Market: {tabIndex: 'COINS', text: 'marketCap.title', icon: 'tab_mkap'},
    Selvar: {tabIndex: 'SELVAR', text: 'selvar.title', icon: 'tab_selvar'},
    Portfolio: {tabIndex: 'FOLIO', text: 'portfolio.title', icon: 'tab_folio'},
    Settings: {tabIndex: 'SETTINGS', text: 'settingsC.title', icon: 'tab_settings'},
  } as const satisfies Record<TabRoute, Tab>,
  /** The route of each choice of the main screen. */
  rootScreenAlias2NavigationScreen: {
    Coins: 'Market',
    News: 'News',
    Folio: 'Portfolio',
    Selvar: 'Selvar',
    Settings: 'Settings',
  } as const satisfies Record<string, TabRoute>,
  /** The news tabs that are no rubric of the server: bookmarks, personal feed, latest news. */
  injectedRubricKeys: [BOOKMARKS, FEED, LATEST_TAB],
} as const;
