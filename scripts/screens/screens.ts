import type {Page} from 'playwright-core';
import type {ScreenName} from '#/types/navigation';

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

/** The chips above the market's list: currency, period, sort. */
const chip = (page: Page, index: number) => page.getByRole('toolbar').getByRole('button').nth(index);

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
  marketSort: {press: page => chip(page, 2).click()},
  marketCurrency: {press: page => chip(page, 0).click()},
  coinActions: {press: page => page.getByRole('button', {name: /…$/}).nth(1).click()},
  coinsSearch: {
    route: 'CoinsSearchScreen',
    press: page => page.getByRole('textbox').pressSequentially('coin'),
    states: {none: {'/coins/search/': {body: []}}, error: {'/coins/search/': {status: 500}}},
  },
  coin: {route: 'CoinInfoScreen', params: {item: solana}},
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
};
