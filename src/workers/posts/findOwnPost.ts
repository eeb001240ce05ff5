import {call} from 'typed-redux-saga';
import {selvarUserPosts} from '#/api/selvarPosts';
import type {OwnPost} from '#/types/selvar';
import {partOf, recordsOf} from '../checks/recordOf';
import {tellFailure, tellingFailure} from '../tellUser';
import {ask, refusal} from '../worker';

type Wanted = (post: OwnPost) => boolean;

/** The page on which each of the author's posts stood last: an old one needn't be looked for on thirty pages again. */
const pages = new Map<string, number>();

export const notePage = (posts: OwnPost[], page = 1) => posts.forEach(({id}) => pages.set(String(id), page));

function* readPage(page: number, isAwaited?: boolean) {
  const {posts, more} = partOf(
    yield* ask(isAwaited ? tellingFailure(selvarUserPosts) : selvarUserPosts, {page}),
  );
  if (!Array.isArray(posts)) {
    // What can't be read isn't missing: the next save would replace it.
    if (isAwaited) tellFailure();
    throw refusal;
  }
  const found = recordsOf(posts);
  notePage(found, page);
  return {posts: found, isLast: !more || !found.length};
}

/** Reads the author's posts page by page, until one is the wanted one. */
export function* findOwnPost(isWanted: Wanted, isAwaited?: boolean) {
  for (let page = 1; ; page++) {
    const {posts, isLast} = yield* call(readPage, page, isAwaited);
    const found = posts.find(isWanted);
    if (found || isLast) return found;
  }
}

/** Finds a post where it stood last, or wherever it stands by now. */
export function* findOwnPostById(id: number, isAwaited?: boolean) {
  const isWanted: Wanted = post => String(post.id) === String(id);
  const page = pages.get(String(id)) ?? 1;
  // A page that is gone is asked for once.
  pages.delete(String(id));
  const near = page > 1 ? (yield* call(readPage, page, isAwaited)).posts.find(isWanted) : undefined;
  return (
    near ??
    (yield* findOwnPost(isWanted, isAwaited)) ??
    // One that another device has saved while the pages were read stands in front.
    (yield* call(readPage, 1, isAwaited)).posts.find(isWanted)
  );
}
