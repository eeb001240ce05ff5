import type {CoinItem, CoinMention} from './coins';
import type {CommentItem, NamedUser, ReactionSummary} from './comments';

// Posts

/** A tag that a text refers to; the text holds the marker "{key}" before each occurrence. */
export type TextTag = {
  /** None for a hashtag that its author typed without picking a known one. */
  id: number | null;
  type: 'user_mention' | 'ticker' | 'hashtag';
  value: string;
  /** From 1 on. */
  key: number;
};

/** A hashtag as posts carry it, with or without a leading "#". */
export type HashtagValue = {id?: number | null; value: string; type?: 'hashtag'};

/** What each type of block holds; null while it is empty. */
type BlockValues = {
  title: string;
  preview: string;
  header: string;
  text: string;
  quote: {quote: string; author: string};
  numeric_list: string[];
  marked_list: string[];
  /** The server's reference, or the picked picture as a data address. */
  image: string;
  video: string;
  hashtags: HashtagValue[];
};

export type BlockType = keyof BlockValues;

/** What blocks of one type say beyond their value. */
type BlockExtras = {
  /** `cover`: the post's cover picture, which is no part of its body. */
  image: {cover?: boolean};
  header: {text_values?: TextTag[]};
  text: {text_values?: TextTag[]};
};

type BlockOf<T extends BlockType> = {
  type: T;
  value: BlockValues[T] | null;
  hidden?: boolean;
} & (T extends keyof BlockExtras ? BlockExtras[T] : unknown);

/** A block as the server keeps it. */
export type ApiBlock = {[T in BlockType]: BlockOf<T>}[BlockType];

/** A block in the app; `uid` tells it from others and is never sent. */
export type PostBlock = {[T in BlockType]: BlockOf<T> & {uid: string}}[BlockType];
export type PostBlockOf<T extends BlockType> = Extract<PostBlock, {type: T}>;

/** The body of a post in the server's form. */
export type PostText = {
  title: string | null;
  announcement: string | null;
  image: {value: string | null; hidden?: boolean} | null;
  /** A record whose members are the hashtags is read like a list of them. */
  hashtags: {value: HashtagValue[] | Record<string, HashtagValue>; hidden?: boolean} | null;
  blocks: ApiBlock[];
};

/** An author; those of the day also carry the figures at the end. */
export type SelvarAuthor = NamedUser & {
  id: number;
  nickname: string;
  avatar?: string;
  selvarNumFollowers?: number;
  /** Gained in the last 24 hours. */
  selvarNumFollowers24h?: number;
  baseSpecialization?: number;
};

/** A post as lists carry it. Dates of the server are texts such as "31.12.2024 23:59:59". */
export type ApiPost = {
  id: number;
  title: string;
  announcement: string;
  image: string;
  date: string;
  author: SelvarAuthor;
  numComments: number;
  reactions: ReactionSummary;
  hasVideo?: boolean;
};

/** A post with its body. */
export type FullPost = ApiPost & {text: PostText};

/** A post of the user's own. */
export type OwnPost = {
  id: number;
  text: PostText;
  date: string;
  updatedAt: string;
  draft: boolean;
  active: boolean;
  spam: boolean;
  price: number | null;
};

/** What saving a post sends. */
export type OutgoingPost = {
  draft: true;
  price: null;
  tariffId: null;
  /** Unix seconds of the publication. */
  date?: number | null;
  text: PostText;
};

/** A post as the reader shows it: the title, the announcement and the cover are not among its blocks. */
export type SelvarPost = FullPost & {
  /** Unix seconds. */
  publication: number;
  blocks: PostBlock[];
};

/** What a block says, as a text that can be compared. */
export type BlockWords = [uid: string, words: string];

/** A post being written, as its file on the device holds it. Times are unix seconds. */
export type PostDraft = {
  /** The post's id on the server; none until the server has the draft. */
  id: number | null;
  /** Names the file; made by the first write. */
  uid?: string;
  blocks: PostBlock[];
  draft: boolean;
  date: number;
  updatedAt: number;
  /** Whether the server still lacks something of it; drafts of earlier versions don't say. */
  unsent?: boolean;
  /** The id of the user who writes it; none while a guest does. */
  owner?: number;
  /** The title with which the server was asked for a draft, as long as no answer has come. */
  asked?: string;
  /** Fingerprints of the server's copies that were read last. */
  readCopies?: string[];
  /** What the server's copy said when this device last read or sent it. */
  serverWords?: BlockWords[];
  /** The same of a copy that was sent, as long as no answer has come. */
  sentWords?: BlockWords[];
  /** From when to when that was on its way. */
  sentWithin?: [number, number];
  // only on posts that came from the server
  active?: boolean;
  spam?: boolean;
  price?: number | null;
  tariffId?: null;
};

// Pages

export type SelvarPostPage = {
  posts: ApiPost[];
  page: number;
  more: boolean;
  /** The signed-in user's own reactions by post id. */
  clientReactions?: Record<number, string>;
  numPosts?: number;
};

export type SelvarSearchPage<T> = {items: T[]; page: number; more: boolean; total?: number};

/** One page of a post's comments as the server answers it. */
export type SelvarCommentPage = {
  comments: CommentItem[];
  more: boolean;
  total?: number;
  /** The signed-in user's own reactions by comment id. */
  clientReactions?: Record<number, string>;
};

// The platform's start

export type SelvarHashtag = {id: number; name: string; numPosts?: number};

/** What a user can follow. */
export type SubscriptionType = 'authors' | 'hashtags';

type Followed = {authors: SelvarAuthor; hashtags: SelvarHashtag};

/** What the user follows, and under the type's own name a page of what else there is. */
export type Subscriptions<T extends SubscriptionType> = {subscriptions: Followed[T][]} & {
  [K in T]?: SelvarSearchPage<Followed[T]>;
};

/** A coin of the day, whose volume has a name of its own. */
export type DayCoin = CoinItem & {volumeUsd24h: number};

export type ClaimTopic = {id: number; name: string; nameEn?: string};

/** The first lists and the offers of the posts platform. */
export type SelvarStart = {
  subscriptions: {[T in SubscriptionType]: Subscriptions<T>};
  byBookmarks: SelvarPostPage;
  mySelvar: SelvarPostPage;
  posts: SelvarPostPage;
  postsDay: {posts: ApiPost[]};
  authorsDay: SelvarAuthor[];
  authorsTrending: SelvarAuthor[];
  topHashtags: SelvarHashtag[];
  topTickers: CoinMention[];
  /** Spelt as the server spells it. */
  topTickersDay: {gainers: DayCoin[]; lossers: DayCoin[]};
  postReactions: {name?: string; code: string; icon: string}[];
  topicsClaimsPosts: ClaimTopic[];
  topicsClaimsComments: ClaimTopic[];
};

// Search

export type SelvarSearchParams = {
  /** Ids of specialisations: only their authors are found. */
  specs: number[];
  authors: SelvarAuthor[];
  post_types: number[];
  hashtags: SelvarHashtag[];
  has_video: boolean;
  /** Unix seconds at which the first and the last day begin. */
  start_date: number | null;
  end_date: number | null;
};

// Requests

/** What was asked for: 1 follows, blocks, bookmarks or reacts, -1 takes it back. */
export type Presence = 1 | -1;

type Paged = {page?: number};

/** Fields of the store that keep the posts of one screen; the request says which. */
export type SearchTarget = 'selvar_post_search_payload' | 'selvar_posts_by_user';
export type TickerTarget = 'selvar_ticker_posts_payload' | 'selvar_posts_by_coin';

/** Takes the place of the stored search parameters in one request. */
export type ForcedSearchParams = Partial<Pick<SelvarSearchParams, 'start_date' | 'end_date'>> & {
  [T in SubscriptionType]?: {id: number}[];
};

/** The data of each request to the posts platform, by the stem of its action. */
export type SelvarRequests = {
  INIT: void;
  HASHTAGS: Paged & {query: string; isSearch?: boolean};
  AUTHORS: Paged & {query: string; isSearch?: boolean};
  POST_LIST: Paged & {
    query?: string;
    isSearch?: boolean;
    forcedSearchParams?: ForcedSearchParams;
    reducer?: SearchTarget;
  };
  MY: Paged;
  BOOKMARKS: Paged;
  BOOKMARKED: void;
  TICKER_POSTS: Paged & {ticker_id: number; reducer: TickerTarget};
  HASHTAG_POSTS: Paged & {hashtag_id: number};
  SINGLE_POST: {post_id: number};
  POST_VIEWED: {post_id: number};
  BOOKMARKS_ACTION: {post_id: number; action: Presence; callback?: () => void};
  POST_REACTION: {post_id: number; code: string; action: Presence};
  REPORT_POST: {post_id: number; topic_id: number; message: string};

  /**
   * `asked`: the title of an earlier try whose answer may have been lost. `callback` gets the new post's id; none when the
   * server has not made it. A failure is told to those who wait.
   */
  DRAFT_CREATE: {title: string; asked?: string; isAwaited?: boolean; callback?: (id?: number) => void};
  /** Saves (1), publishes (2) or deletes (-1). `status`: the answer's, null when none has come. */
  POST_ACTION: {
    post_id: number;
    action: 1 | 2 | -1;
    post_params?: OutgoingPost;
    isAwaited?: boolean;
    callback?: (ok: boolean, status?: number | null) => void;
  };
  /** Looks for one of the user's own posts. `callback` gets none when the server has none, and nothing when it can't tell. */
  OWN_POST: {post_id: number; isAwaited?: boolean; callback: (answer: {post?: OwnPost} | null) => void};
  /** `callback` gets the number of the next page while there is one. */
  USER_POSTS: Paged & {callback?: (nextPage: number) => void};

  COMMENTS: Paged & {post_id: number};
  /** Adds (1), edits (2) or deletes (-1); `comment_id` is the comment to change, or to answer. */
  COMMENT_ACTION: {post_id: number; action: 1 | 2 | -1; comment_id?: number; text?: string};
  COMMENT_REACTION: {comment_id: number; code: string; action: Presence};
  REPORT_COMMENT: {commentId: number; claimId: number; message?: string};
  USER_COMMENTS: Paged & {clientId: number};

  SUBS: Paged & {type: SubscriptionType};
  SUBS_ACTION: {action: Presence} & (
    {type: 'authors'; author_id: number} | {type: 'hashtags'; hashtag_id: number}
  );
  PUBLIC_SUBS: Paged & {userId: number; type: 'followers' | 'following'; query?: string};
  DO_BLACKLIST: {author_id: number; author?: SelvarAuthor; action: Presence; callback?: () => void};
};
