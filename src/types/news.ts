import type {ReactionSummary} from './comments';

export type NewsItem = {
  id: number;
  title: string;
  /** The short preview of a card. */
  announcement?: string;
  /** At its source. */
  link: string;
  sharingLink?: string;
  image?: string;
  /** Unix seconds. */
  publication: number;
  source: string;
  sourceId: number;
  sourceLogo?: string;
  rubricId: number;
  rubricNameEn?: string;
  sponsored?: boolean;
  /** Hot news. */
  inMain?: boolean;
  hasPoll?: boolean;
  isPopular?: boolean;
  /** It was sent as a push message. */
  wasNotification?: boolean;
  hasVideo?: boolean;
  /** The server holds the body, so that the reader can show it. */
  hasContent?: boolean;
  /** The body must not be shown; the source is opened. */
  hideContent?: boolean;
  numberComments?: number;
  reactions?: ReactionSummary;
  related?: NewsItem[];
  relatedCount?: number;
  type?: undefined;
  /** Read from the files for offline reading. */
  _offline?: boolean;
};

/** A link of an article's body that opens an explanation ("info") or a shop ("commerce"). */
export type InfoLink = {
  id: number;
  link: string;
  mode: 'info' | 'commerce';
  /** The linked words. */
  text: string;
  title: string;
  description: string;
};

/** An article with its body, as its file holds it. */
export type FullNewsItem = NewsItem & {
  /** HTML. */
  content?: string;
  advLinks?: InfoLink[] | null;
  advertisings?: {link: string; placeId: number}[];
  similar?: NewsItem[] | null;
  similarMore?: boolean | null;
};

/** An advertisement as the server sends it, with the places where it may stand. */
export type AdItem = {
  id: number;
  link: string;
  title: string;
  image: string;
  /** `place` counts from 1; `inMain` marks a place of the main lists. */
  places: {id: number; rubricId: number; place: number; inMain: boolean; paragraph: number}[];
  memesPlaces?: {id: number; place: number}[];
};

export type AdList = {items?: AdItem[]};

/** An advertisement in its place of a list. */
export type PlacedAd = Pick<AdItem, 'id' | 'link' | 'title' | 'image'> & {
  type: 'advertising';
  placeId: number;
};

/** A poll in its place of a list. */
export type PollCard = {id: number; type: 'poll'; title: string; image: string; placeId: string};

export type NewsListItem = NewsItem | PlacedAd | PollCard;

export type NewsPage = {
  items: NewsListItem[];
  /** The last page loaded; the first is 1. */
  page: number;
  more: boolean;
  total: number;
  /** When its first page came, by the device's clock in milliseconds: a further page belongs to no later list. */
  loaded_at?: number;
};

/** News lists by their key: a rubric id, or a fixed key such as 0 for hot news. */
export type NewsLists = Record<number, NewsPage>;

/** A source that can be picked for the personal feed. */
export type NewsSource = {id: number; domain: string; logo: string; langCode: string};
export type NewsSources = {web?: NewsSource[]; twitter?: NewsSource[]};

/** The articles of the last 24 hours by rubric. */
export type LatestNews = Record<string, {rubricId: number; articles: number[]}>;

/** The bookmarked article ids; the lists of a record belong together. */
export type BookmarkIds = number[] | Record<string, number[]>;

export type NewsSearchQuery = {
  searchQuery?: string;
  searchType?: string;
  page?: number;
  searchLocation?: string;
  searchTime?: string;
  /** A failure is told: what was found for other words stays on the screen. */
  isTold?: boolean;
};

/** A tab of the news screen. */
export type NewsTab = {key: number; title: string; nameEn: string; icon: string};
