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

/** Every screen of the app. A new one is a line. */
export const screens: Record<string, ScreenShot> = {
  market: {
    states: {
      loading: {'/coins/ticker/': {delay: LONG}, '/start/': {delay: LONG}},
      error: {'/coins/ticker/': {status: 500}, '/start/': {status: 500}},
    },
  },
};
