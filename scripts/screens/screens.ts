import type {Page} from 'playwright-core';
import type {ScreenName} from '#/types/navigation';
import {openScreen} from '../../e2e/appStore';

/** What the servers answer while a state is shown: a status, a body or a delay for each part of an address. */
type Answers = Record<string, {status?: number; body?: unknown; delay?: number}>;

export type ScreenShot = {
  /** The route; what opens on the tabs has none. */
  route?: ScreenName;
  params?: object;
  /** Signs this sample user in first. */
  user?: 'ada' | 'boris';
  /** What is pressed before the picture is taken. */
  press?: (page: Page) => Promise<unknown>;
  /** Further pictures of the same screen. */
  states?: Record<string, Answers>;
};

const LONG = 60_000;

/** A coin as a push message names it. */
const solana = {id: 4, name: 'Solana', symbol: ''};
const bitcoin = {id: 1, name: 'Bitcoin', symbol: 'BTC'};

/** The chips above the market's list: currency, period, sort. */
const chip = (page: Page, index: number) => page.getByRole('toolbar').getByRole('button').nth(index);

const coinOpened = (page: Page) => page.getByRole('tab').nth(1).waitFor();

/** Waits until a screen has been loaded that is full of fields. */
const whenLoaded = (page: Page) => page.getByRole('textbox').first().waitFor();
const whenPaged = (page: Page) => page.getByRole('tab').first().waitFor();
const whenTitled = (page: Page) => page.getByRole('heading').first().waitFor();

/** The first drawing of the portfolios. */
const withFolios = (page: Page) => page.getByRole('button', {name: /^BTC/}).first().waitFor();

/** It has a player, pictures, a quote, a list, links and related articles. */
const story = {article_id: 261440};
const discussed = {
  id: story.article_id,
  title: 'What people talk about',
  link: 'http://localhost:4100/site/news/',
  publication: 1_780_000_000,
  relatedCount: 3,
};
const noComments = {items: [], page: 1, more: false, total: 0};
const whenOpened = (page: Page) =>
  page
    .getByLabel(/^(Back|Zurück|رجوع)$/)
    .last()
    .waitFor();

/** Every screen of the app. A new one is a line. */
export const screens: Record<string, ScreenShot> = {
  news: {
    route: 'News',
    states: {
      loading: {'/rubrics/all/': {delay: LONG}},
      error: {'/rubrics/': {status: 500}},
    },
  },
  market: {
    states: {
      loading: {'/coins/ticker/': {delay: LONG}, '/start/': {delay: LONG}},
      error: {'/coins/ticker/': {status: 500}, '/start/': {status: 500}},
    },
  },
  article: {
    route: 'ReadNewsScreen',
    params: story,
    press: whenOpened,
    states: {
      loading: {'/articles/261440/': {delay: LONG}},
      gone: {'/articles/261440/': {status: 410}},
    },
  },
  articleEnd: {
    route: 'ReadNewsScreen',
    params: story,
    user: 'ada',
    press: async page => {
      await page.locator('iframe').waitFor();
      await page.waitForTimeout(1000);
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, 9000);
    },
  },
  articleComments: {
    route: 'ReadNewsScreen',
    params: {...story, toComments: true},
    user: 'ada',
    press: whenOpened,
    states: {
      loading: {'/comments/': {delay: LONG}},
      none: {'/comments/': {body: noComments}},
      error: {'/comments/': {status: 500}},
    },
  },
  comments: {
    route: 'NewsCommentsScreen',
    params: {item: discussed},
    press: whenOpened,
    states: {
      loading: {'/comments/': {delay: LONG}},
      none: {'/comments/': {body: noComments}},
      error: {'/comments/': {status: 500}},
    },
  },
  commentAnswer: {
    route: 'NewsCommentsScreen',
    params: {item: discussed},
    user: 'ada',
    press: page =>
      page
        .getByText(/^(Reply|Antworten|رد)$/)
        .first()
        .click(),
  },
  olderComments: {
    route: 'NewsCommentsScreen',
    params: {item: discussed},
    user: 'ada',
    press: async page => {
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, -9000);
    },
  },
  relatedNews: {
    route: 'SimilarNewsScreen',
    params: {...story, title: '', link: '', from: 'post'},
    press: whenOpened,
    states: {
      loading: {'/related/': {delay: LONG}},
      none: {'/related/': {body: []}},
      error: {'/related/': {status: 500}},
    },
  },
  newsSearch: {
    route: 'NewsSearchScreen',
    press: page => page.getByRole('textbox').pressSequentially('bitcoin'),
    states: {
      loading: {'/articles/search/': {delay: LONG}},
      none: {'/articles/search/': {body: {items: [], page: 1, more: false}}},
      error: {'/articles/search/': {status: 500}},
    },
  },
  newsSources: {
    route: 'CustomizeFeedScreen',
    user: 'ada',
    press: whenOpened,
  },
  newsSourcesQuestion: {
    route: 'CustomizeFeedScreen',
    user: 'ada',
    press: page => page.getByRole('link').first().click(),
  },
  marketSort: {press: page => chip(page, 2).click()},
  marketCurrency: {press: page => chip(page, 0).click()},
  coinActions: {press: page => page.getByRole('button', {name: /…$/}).nth(1).click()},
  coinsSearch: {
    route: 'CoinsSearchScreen',
    press: page => page.getByRole('textbox').pressSequentially('coin'),
    states: {none: {'/coins/search/': {body: []}}, error: {'/coins/search/': {status: 500}}},
  },
  coin: {
    route: 'CoinInfoScreen',
    params: {item: solana},
    press: coinOpened,
  },
  coinAlerts: {route: 'CoinInfoScreen', params: {item: solana, page: 0}, press: coinOpened},
  coinCandles: {
    route: 'CoinInfoScreen',
    params: {item: solana},
    press: page =>
      page.getByRole('button', {name: /^24/}).locator('xpath=../../..').getByRole('button').last().click(),
    states: {
      loading: {'/charts/': {delay: LONG}},
      error: {'/charts/': {status: 500}},
    },
  },
  coinPrices: {
    route: 'CoinInfoScreen',
    params: {item: solana, page: 2},
    states: {
      loading: {'/price/exchanges/': {delay: LONG}},
      none: {'/price/exchanges/': {body: []}},
      error: {'/price/exchanges/': {status: 500}},
    },
  },
  coinNews: {
    route: 'CoinInfoScreen',
    params: {item: solana},
    press: page => page.getByRole('tab').nth(3).click(),
    states: {
      loading: {'/articles/coins/': {delay: LONG}},
      none: {'/articles/coins/': {body: {items: [], page: 1, more: false}}},
      error: {'/articles/coins/': {status: 500}},
    },
  },
  marketAlerts: {route: 'MarketCapNotifsScreen'},
  newCoinAlert: {route: 'NotifScreen', params: {type: 'coins', isNew: true, coin_id: 1}},
  newMarketAlert: {route: 'NotifScreen', params: {type: 'global', isNew: true}},
  portfolio: {route: 'Portfolio', user: 'ada', press: withFolios},
  portfolioSlice: {
    route: 'Portfolio',
    user: 'ada',
    press: async page => {
      await withFolios(page);
      await page.getByRole('button', {name: /^BTC/}).first().click();
    },
  },
  portfolioActions: {
    route: 'Portfolio',
    user: 'ada',
    press: async page => {
      await withFolios(page);
      await page.getByRole('button', {name: /: …$/}).first().click();
    },
  },
  coinPicker: {
    route: 'AddCoinScreen',
    press: whenTitled,
    states: {error: {'/coins/ticker/': {status: 500}}},
  },
  newTransaction: {route: 'FolioTransactionScreen', params: {item: bitcoin}, user: 'ada', press: whenLoaded},
  folioCoin: {route: 'FolioCoinInfoScreen', params: {item: bitcoin}, user: 'ada', press: coinOpened},
  folioTransactions: {
    route: 'FolioCoinInfoScreen',
    params: {item: bitcoin, page: 2},
    user: 'ada',
    press: coinOpened,
  },
  noPortfolio: {route: 'Portfolio', user: 'boris', states: {error: {'/trevano/': {status: 500}}}},
  notifications: {
    route: 'NotificationCenterScreen',
    states: {
      none: {'?page=1': {body: {items: [], page: 1, pages: 0, total: 0}}},
    },
  },
  notificationSettings: {route: 'NotificationSettingsScreen', user: 'ada'},
  notificationTopics: {route: 'NotificationTopicsScreen', user: 'ada'},
  signIn: {route: 'AuthScreen', press: whenTitled},
  signInByMail: {route: 'AuthScreen', press: page => page.getByRole('button').last().click()},
  register: {route: 'AuthScreen', params: {register: true}, press: whenLoaded},
  nickname: {route: 'AuthScreen', params: {confirmOauth: true, oauthMethod: 'google'}, press: whenLoaded},
  code: {
    route: 'CodeConfirmScreen',
    params: {verification: true, email: 'ada@example.com'},
    press: whenLoaded,
  },
  settings: {route: 'Settings'},
  settingsOfUser: {route: 'Settings', user: 'ada'},
  languages: {
    route: 'Settings',
    press: page => page.getByText(/^(English|Deutsch|العربية)$/).click(),
  },
  appearance: {route: 'SubSettingsScreen', params: {type: 'style', header: 'Appearance'}},
  fontSize: {route: 'FontScreen'},
  policy: {route: 'PolicyScreen', params: {type: 'about', header: 'About us'}},
  feedback: {route: 'FeedbackScreen', params: {type: 'feedback', header: 'Feedback'}},
  newsSettings: {route: 'NewsSettingsScreen', user: 'ada'},
  lock: {route: 'FolioSecurityScreen', press: whenTitled},
  passcode: {
    route: 'SecurityScreen',
    params: {isSetup: true},
    press: page => page.getByRole('button', {name: '7', exact: true}).click(),
  },
  offlineMode: {
    route: 'OfflineModeScreen',
    press: async page => {
      await page.getByRole('switch').first().click();
      await page.waitForTimeout(1500);
    },
  },
  backups: {
    route: 'FolioBackupScreen',
    user: 'ada',
    press: async page => {
      const opened = page.waitForEvent('popup');
      await page.getByRole('switch').last().click();
      await (await opened).getByText('Allow').click();
      await page.getByRole('switch', {checked: true}).waitFor();
      const save = page.getByRole('button', {name: /^(Create copy|Sicherung erstellen|إنشاء نسخة)$/});
      for (let copies = 0; copies < 2; copies++) {
        await save.click();
        await page.waitForTimeout(1500);
      }
    },
  },
  developer: {route: 'DebugScreen'},
  newsStories: {
    route: 'News',
    press: async page => {
      await openScreen(page, 'DebugScreen');
      await page.getByText('Вызвать News Stories').locator('xpath=..').getByText('Открыть').click();
      await page
        .getByLabel(/^(Close|Schließen|إغلاق)$/)
        .last()
        .waitFor();
    },
  },
  developerErrors: {route: 'ApiErrorsScreen'},
  ownAccount: {route: 'AccountSettingsScreen', user: 'ada', press: whenLoaded},
  ownAccountEnd: {
    route: 'AccountSettingsScreen',
    user: 'ada',
    press: page => page.getByRole('textbox').last().click(),
  },
  profile: {
    route: 'UserInfoScreen',
    params: {id: 1},
    user: 'boris',
    press: whenOpened,
    states: {
      loading: {'/account/1/profile/': {delay: LONG}},
      error: {'/account/1/profile/': {status: 500}},
    },
  },
  profileEnd: {
    route: 'UserInfoScreen',
    params: {id: 1},
    user: 'boris',
    press: async page => {
      await whenPaged(page);
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, 9000);
    },
  },
  profileService: {
    route: 'UserInfoScreen',
    params: {id: 1},
    user: 'boris',
    press: page => page.getByRole('tab').first().click(),
  },
  profileServiceRequest: {
    route: 'UserInfoScreen',
    params: {id: 1},
    user: 'boris',
    press: async page => {
      await page.getByRole('tab').first().click();
      await page.getByRole('button').last().click();
    },
  },
  profileComments: {
    route: 'UserInfoScreen',
    params: {id: 1},
    press: page => page.getByRole('tab').nth(2).click(),
    states: {none: {'/account/1/comments/': {body: {items: [], page: 1, more: false}}}},
  },
  ownService: {route: 'UserServiceScreen', user: 'ada', press: whenLoaded},
  specializations: {route: 'UserSpecScreen', params: {type: 'secondary', picked: [2]}, user: 'ada'},
  newPassword: {route: 'PasswordChangeScreen', params: {email: 'ada@example.com'}, press: whenLoaded},
  deleteAccount: {route: 'AccountDeleteScreen', user: 'ada', press: whenTitled},
  restoreAccount: {route: 'ProfileRestoreScreen', params: {}, press: whenTitled},
};
