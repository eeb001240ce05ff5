import type {AlertLevels, CoinAlert, GlobalAlert} from './alerts';
import type {CoinItem, CoinPage, CurrencyItem, GlobalFigures} from './coins';
import type {AdList, BookmarkIds, LatestNews, NewsSources} from './news';
import type {NotificationPage, PushSettings} from './notifications';
import type {ExportedSettings} from './settings';

type ByLanguage<T> = Record<string, T>;
type Named = {id: number; name: string; nameEn: string};

/** An alert on the value of an account portfolio. */
export type FolioAlert = AlertLevels & {id: number; active: boolean};

export type ServerLanguage = {code: string; name: string; rtl?: boolean; analyticsName?: string};
export type Rubric = Named;
export type ReactionKind = {name: string; code: string; icon: string};
export type Specialization = {id: number; name: ByLanguage<string>};

export type Announcement = {id?: number; html?: string; content?: string};

/** What stays of the start answer once its other parts are in their slices. */
export type InitResponse = {
  settings?: Partial<ExportedSettings>;
  device?: {deviceToken: string; createdAt: string};
  currencies?: CurrencyItem[];
  rubrics?: Rubric[];
  /** Pictures as data addresses. */
  rubricsLogo?: Record<number, string>;
  languages?: ServerLanguage[];
  articleReactions?: ReactionKind[];
  commentReactions?: Pick<ReactionKind, 'code' | 'icon'>[];
  /** The reasons for reporting an article; the last one asks for free text. */
  complaintAboutNews?: ByLanguage<string[]>;
  clientFeedbackClaims?: Named[];
  feedbackThemes?: Named[];
  countSources?: ByLanguage<number>;
  specializations?: Specialization[];
  /** The least seconds between two posts, comments or reactions; 0 for no limit. */
  postingLimit?: number;
  ip_endpoint?: string;
  /** Minutes after the launch. */
  timeoutFromLaunchingApp?: {login?: {active: boolean; count: number}; farming?: {count: number}};
  schedule_app_display?: Record<string, {type: 'sessions' | 'days'; count: number; active: boolean}>;
  withUtmRegistration?: boolean;
  clientDefaultAvatarUrl?: string;
  /** Which variant of a text this device received. */
  appDictIds?: Record<string, number | string>;
  memes?: {active: boolean};
  currentVersion?: string;
  /** Times in unix seconds. */
  farming?: {end?: boolean; banners?: ByLanguage<string>; nextTimestamp?: number; lastTimestamp?: number};
  clientServiceShow?: boolean;
  selvar?: {active: boolean};
  trevanoAlert?: {trevanoId: number; alerts: FolioAlert[]}[];
};

/** The whole answer to the start request. */
export type StartAnswer = InitResponse & {
  announcement?: Announcement | null;
  global?: {rates: GlobalFigures; alerts: GlobalAlert[]};
  coinRateAlert?: CoinAlert[];
  ticker?: CoinPage;
  bookmarks?: BookmarkIds;
  articlesLast24Hours?: LatestNews;
  notificationCenter?: {list: NotificationPage; unread: boolean};
  advertisings?: AdList;
  client?: {
    articleSettings?: PushSettings;
    articleReactions?: Record<string, number[]>;
    blacklist?: number[];
    moderator?: boolean;
  };
  pinCoins?: CoinItem[];
  appDicts?: ByLanguage<Record<string, string>>;
  staticPages?: {pages?: Record<string, string>};
  banner?: unknown;
} & NewsSources;

/** The answer to the refresh that runs from time to time. */
export type RefreshAnswer = {
  last24hours?: LatestNews;
  announcement?: Announcement | null;
  global?: {rates?: GlobalFigures};
  notificationCenter?: {unread?: boolean};
  clientServiceShow?: boolean;
  farmingEnd?: boolean;
  pinCoins?: CoinItem[];
  tickerCoins?: CoinItem[];
};

/** What the start request asks for. */
export type StartQuery = {
  tickerCurrency?: string;
  globalCurrency?: string;
  lastAnnouncementId?: number;
  pinCoinCurrency?: string;
  pinCoinIds?: string;
};

export type RefreshQuery = StartQuery & {tickerCoinIds?: string};
