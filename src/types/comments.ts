import type {CoinMention} from './coins';
import type {UserData} from './user';

/** How often each reaction was given, by its code. */
export type ReactionSummary = Record<string, number>;

/** A user's most frequent reaction; none while `value` is 0. */
export type MainReaction = {value: number; reactionCode: string};

/** What the row with a person's name and badges reads, whoever the person is. */
export type NamedUser = {
  nickname?: string;
  blocked?: boolean;
  deleted?: boolean;
  /** Activity points. */
  rating?: number;
  mainReaction?: MainReaction;
  serviceAvailable?: boolean;
};

export type CommentAuthor = NamedUser & {id: number; nickname: string; avatar?: string; pro?: boolean};

/** Comments on articles carry `content`, comments on posts `text`. */
type CommentText = {content?: string; text?: string};

export type CommentItem = CommentText & {
  id: number;
  /** Unix seconds. */
  date: number;
  edited?: boolean;
  deleted?: boolean;
  reactions?: ReactionSummary;
  author: CommentAuthor;
  /** The comment that this one answers. */
  toComment?: CommentText & {
    id: number;
    deleted?: boolean;
    author: Pick<CommentAuthor, 'id' | 'nickname' | 'blocked' | 'deleted'>;
  };
};

export type CommentSort = 'asc' | 'desc';

export type CommentsQuery = {article_id: number; page: number; sort?: CommentSort};

/** `commentId` is the comment that is answered. */
export type NewComment = {article_id: number; content: string; commentId?: number};

export type CommentEdit = {
  action: 'edit' | 'delete';
  comment_id: number;
  article_id: number;
  content?: string;
  sort?: CommentSort;
};

export type CommentReport = {commentId: number; claimId: number; message?: string};

/** A reset takes back the reaction that the user has. */
export type ReactionChange = {reaction_code: string; action_type: 'reaction' | 'reaction_reset'};

/** What a moderator made of a comment's reactions: the marks set, and the counts left on the screen. */
export type ModeratorMarks = {
  commentId: number;
  modReactions?: ReactionSummary;
  reactionsCount?: ReactionSummary;
};

/** One page of an article's comments as the server answers it; the maps are keyed by comment id. */
export type CommentPage = {
  items: CommentItem[];
  page: number;
  more: boolean;
  /** Of the whole article. */
  total?: number;
  moderatingReactions?: Record<number, ReactionSummary>;
  moderatingProcessReactions?: Record<number, ReactionSummary>;
  /** The signed-in user's own reactions. */
  clientReactions?: Record<number, string>;
};

/** A comment in the list of its author, with what it stands under: an article or a post. */
export type UserComment = CommentItem & {
  article?: {id: number; title: string};
  selvarPost?: {id: number; title: string};
};

/** One page of everything that one user wrote. */
export type UserCommentPage = {
  items: UserComment[];
  page: number;
  more: boolean;
  total?: number;
  mainReaction?: MainReaction;
};

/** How the viewing user marked another user: trusted, distrusted, not at all. */
export type Trust = 1 | 0 | -1;

export type PublicUserProfile = NamedUser &
  Partial<
    Pick<UserData, 'image' | 'favoriteCoin' | 'specializations' | 'service' | 'socialLink' | 'about'>
  > & {
    id: number;
    nickname: string;
    pro?: boolean;
    /** Unix seconds. */
    createdAt: number;
    reactionCount?: ReactionSummary;
    currentTrust?: Trust;
    commentsCount?: number;
    selvarNumPosts?: number;
    selvarNumFollowers?: number;
    selvarNumFollowing?: number;
    /** What the user's posts are mostly about. */
    selvarTopPostTickers?: CoinMention[];
  };
