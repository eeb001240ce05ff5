import type {PostList} from '#/store/slices/selvar';
import type {ApiPost, SelvarCommentPage, SelvarPostPage, SelvarSearchPage} from '#/types/selvar';
import type {CommentItem} from '#/types/comments';
import {soundRecordsOf} from '../checks/recordOf';
import {soundComments} from '../checks/soundComments';
import {soundPosts} from '../checks/soundPosts';
import {joinPages, leavesGap} from '../pages';
import type {Selvar} from './postMarks';

type Page = {page?: number};

/** A page that was asked for without a number is the next one. */
const numberOf = (page: number | undefined, held: Page) => page || (held.page ?? 0) + 1;

/** A list of posts with one more page. */
export function withPosts(held: PostList, answer: Partial<SelvarPostPage>, asked?: number): PostList {
  const page = numberOf(asked, held);
  if (leavesGap(held, page)) return held;
  const {clientReactions: _, posts, ...rest} = answer;
  return {...held, ...rest, posts: joinPages(held.posts, soundPosts(posts), page), page};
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
  return {...held, ...answer, items: joinPages(held.items, soundRecordsOf(answer.items), page), page};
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

/** The same after the user has written a comment. How far the pages have been read stays. */
export function withOwnComment(all: Comments, post_id: number, comment: CommentItem): Comments {
  const {items = [], total, ...held} = all[post_id] ?? {};
  const joined = joinPages(items, soundComments([comment]), 2, {renews: true});
  const count = total === undefined ? {} : {total: total + joined.length - items.length};
  return {...all, [post_id]: {...held, ...count, items: joined}};
}

const listFields = [
  'selvar_post_list_payload',
  'selvar_my_payload',
  'selvar_bookmarks_payload',
  'selvar_post_search_payload',
  'selvar_hashtag_posts_payload',
  'selvar_ticker_posts_payload',
] as const;

/** All lists of posts without one that its author has deleted. */
export function withoutPost(state: Selvar, post_id: number): Partial<Selvar> {
  const without = <List extends {posts?: ApiPost[]}>(list: List): List =>
    list.posts?.some(({id}) => id === post_id)
      ? {...list, posts: list.posts.filter(({id}) => id !== post_id)}
      : list;
  const inEach = (lists: Record<number, PostList>): Record<number, PostList> =>
    Object.fromEntries(Object.entries(lists).map(([owner, list]) => [owner, without(list)]));
  const {postsDay, ...start} = state.selvar_init_payload;
  return {
    ...Object.fromEntries(listFields.map(field => [field, without(state[field])])),
    selvar_posts_by_coin: inEach(state.selvar_posts_by_coin),
    selvar_posts_by_user: inEach(state.selvar_posts_by_user),
    selvar_init_payload: postsDay ? {...start, postsDay: without(postsDay)} : start,
  };
}

/** Whether an answer can be a list; a record without its rows is an empty one. */
export const isList = (answer: unknown) => typeof answer === 'object' && answer !== null;
