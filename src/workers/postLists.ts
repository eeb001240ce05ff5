import type {PostList} from '#/store/slices/selvar';
import type {ApiPost, SelvarCommentPage, SelvarPostPage, SelvarSearchPage} from '#/types/selvar';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import {joinPages, leavesGap} from './pages';
import type {Selvar} from './postMarks';
import {recordsOf} from './recordOf';
import {soundComments} from './soundComments';

type Page = {page?: number};

/** A page that was asked for without a number is the next one. */
const numberOf = (page: number | undefined, held: Page) => page || (held.page ?? 0) + 1;

/** The posts of an answer. One whose author has gone is still read. */
export const postsOf = (posts: ApiPost[] | null | undefined): ApiPost[] =>
  recordsOf(posts).map(post => (post.author ? post : {...post, author: utils.nobody}));

/** A list of posts with one more page. */
export function withPosts(held: PostList, answer: Partial<SelvarPostPage>, asked?: number): PostList {
  const page = numberOf(asked, held);
  if (leavesGap(held, page)) return held;
  const {clientReactions: _, posts, ...rest} = answer;
  return {...held, ...rest, posts: joinPages(held.posts, postsOf(posts), page), page};
}

type Results<T> = Partial<SelvarSearchPage<T>>;

/** The same for people and hashtags. */
export function withResults<T extends {id: number}>(
  held: Results<T>,
  answer: Results<T>,
  asked?: number,
): Results<T> {
  const page = numberOf(asked, held);
  if (leavesGap(held, page)) return held;
  return {...held, ...answer, items: joinPages(held.items, recordsOf(answer.items), page), page};
}

type Comments = Selvar['selvar_comments_payload'];

/** The comments of all posts with one more page of one. */
export function withPostComments(
  all: Comments,
  {post_id, page: asked}: {post_id: number; page?: number},
  {comments, more, total}: Partial<SelvarCommentPage>,
): Comments {
  const held: Partial<Comments[number]> = all[post_id] ?? {};
  const page = numberOf(asked, held);
  if (leavesGap(held, page)) return all;
  const items = joinPages(held.items, soundComments(comments), page);
  return {...all, [post_id]: {items, more, total: total ?? items.length, page}};
}

/** The same after the user has written or edited a comment. How far the pages have been read stays. */
export function withOwnComment(all: Comments, post_id: number, comment: CommentItem): Comments {
  const {items = [], total, ...held} = all[post_id] ?? {};
  const joined = joinPages(items, soundComments([comment]), 2, {renews: true});
  const count = total === undefined ? {} : {total: total + joined.length - items.length};
  return {...all, [post_id]: {...held, ...count, items: joined}};
}
