/*
 * Drives the post workers through the real store against a served world that stands in for the
 * server. A test sends request actions through endOf, which waits for a request to finish and
 * tells whether it was accepted or refused, and then reads the selvar slice. Answers queued with
 * served.next replace the world's own for a path; a delay on them lets an older answer arrive
 * after a newer change. The store is one for the whole run, so several tests load, empty or
 * restore the fields they depend on.
 */
import {waitFor} from '#/forTests';
import {postSearch} from '#/api/selvarLists';
import {logoutResetInteractionsCache, userProfileRequestAction} from '#/store/slices/interactions';
import * as selvar from '#/store/slices/selvar';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {SelvarRequests} from '#/types/selvar';
import {utils} from '#/utils';
import {asking} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

const server = withServer();
/**
 * A function, because getState gives the state of that moment: a value read before a request still
 * shows the old lists afterwards, which several tests use for their comparison.
 */
const state = () => store.getState().selvar;

// Every test therefore begins signed in; the one about guests signs out by itself.
beforeEach(async () => {
  server.served.world.reset();
  await server.signIn();
});
afterEach(() => server.signOut());

test('a reaction to a post that a link has opened adds to those that the post has', async () => {
  // No earlier test may have brought this post's counts into the store, or the first expectation
  // fails.
  const post_id = 50225;
  const likes = () => state().selvar_reactions_by_post[post_id]?.like;
  expect(likes()).toBeUndefined();
  await endOf(selvar.selvarSinglePostRequestAction({post_id}));
  const before = likes()!;
  // A worker that began counting from nothing would end at 1 after the like. With more than one
  // like beforehand, an addition can be told from such a fresh start.
  expect(before).toBeGreaterThan(1);
  await endOf(selvar.selvarPostReactionRequestAction({post_id, code: 'like', action: 1}));
  expect(likes()).toBe(before + 1);
});

test('the start begins the lists anew, and the next page goes on from there', async () => {
  await endOf(selvar.selvarInitRequestAction());
  await endOf(selvar.selvarPostListRequestAction({page: 2}));
  // Holds the posts of pages 1 and 2 together, as a further page is joined to what is there. That
  // is why the list after the second start must be shorter.
  const two = state().selvar_post_list_payload;
  expect(two.page).toBe(2);
  await endOf(selvar.selvarInitRequestAction());
  const one = state().selvar_post_list_payload;
  expect(one.page).toBe(1);
  expect(one.posts!.length).toBeLessThan(two.posts!.length);
});

test('what the start brings a guest says nothing of the feed and the bookmarks of whoever signs in', async () => {
  await server.signOut();
  store.dispatch(logoutResetInteractionsCache());
  await endOf(selvar.selvarInitRequestAction());
  const {selvar_post_list_payload: all, selvar_my_payload: my, selvar_bookmarks_payload: bookmarks} = state();
  // An empty object means that nothing is known yet, while a list with no posts would say that
  // there are none. The start leaves both fields untouched for a guest, so whoever signs in next
  // does not find an empty feed taken for his own.
  expect([all.page, my, bookmarks]).toEqual([1, {}, {}]);
});

test('a search fills its own field and leaves the list of all posts alone', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const before = state().selvar_post_list_payload;
  await endOf(selvar.selvarPostListRequestAction({page: 1, isSearch: true, query: 'e'}));
  // Compares by identity: even an equal copy put in its place would fail here.
  expect(state().selvar_post_list_payload).toBe(before);
  expect(state().selvar_post_search_payload.posts).toBeDefined();
});

test('a published post comes with the next answer, and is in no list once it is deleted', async () => {
  await endOf(selvar.selvarInitRequestAction());
  await endOf(selvar.selvarDraftCreateRequestAction({title: 'New'}));
  const post_id = state().selvar_draft_create_payload.id!;
  const act = (action: 2 | -1) => endOf(selvar.selvarPostActionRequestAction({post_id, action}));
  // Needs a list whose posts have been loaded, so both lists are asked for before the first use on
  // them.
  const isIn = ({posts}: selvar.PostList) => posts!.some(({id}) => id === post_id);
  const {selvar_post_list_payload: read} = state();
  await act(2);
  // Publishing leaves the held list as the very same object; the post shows up only after the list
  // is requested again.
  expect(state().selvar_post_list_payload).toBe(read);
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  expect(isIn(state().selvar_post_list_payload)).toBe(true);
  await endOf(selvar.selvarPostListRequestAction({page: 1, isSearch: true, query: 'new'}));
  expect(isIn(state().selvar_post_search_payload)).toBe(true);
  // Deleting works the other way round: both held lists lose the post without a new request.
  await act(-1);
  expect([state().selvar_post_list_payload, state().selvar_post_search_payload].map(isIn)).toEqual([
    false,
    false,
  ]);
});

test('two quick reactions on different posts both count', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const posts = state().selvar_post_list_payload.posts!.slice(0, 2);
  const code = 'like';
  // A post that nobody has liked may have no entry for the code, which counts as 0.
  const counts = () => posts.map(({id}) => state().selvar_reactions_by_post[id][code] ?? 0);
  const before = counts();
  // Both requests are under way together. If the new counts were built on a state read before the
  // answers, the second to finish would write over the first, and only one post would go up.
  await Promise.all(
    posts.map(({id}) => endOf(selvar.selvarPostReactionRequestAction({post_id: id, code, action: 1}))),
  );
  expect(counts()).toEqual(before.map(count => count + 1));
});

test('a reaction taken back on another phone is gone with the next answer, one given since an older answer stays', async () => {
  const load = () => endOf(selvar.selvarPostListRequestAction({page: 1}));
  await load();
  const [{id, reactions}] = state().selvar_post_list_payload.posts!;
  const like = () => endOf(selvar.selvarPostReactionRequestAction({post_id: id, code: 'like', action: 1}));
  await like();
  // Goes straight to the world and past the store, which goes on holding the like until the list
  // is loaded again.
  await asking(server.served.world, 1, 'posts')(`DELETE posts/${id}/reaction/`);
  await load();
  expect(state().selvar_user_post_reactions[id]).toBeNull();
  // The like was added and taken back, so the counts are again those of the first answer.
  expect(state().selvar_reactions_by_post[id]).toEqual(reactions);

  const posts = [{id, reactions: {}}];
  // This answer knows nothing of the like and is held back. It has to be requested before the like
  // and to arrive after it; in another order the test would show nothing about older answers.
  server.served.next({path: '/posts/?page=1', delay: 200, body: {posts, clientReactions: []}});
  const old = load();
  await like();
  await old;
  expect(state().selvar_user_post_reactions[id]).toBe('like');
});

test('whom one follows or blocks is there at once, and gone when taken back', async () => {
  await endOf(selvar.selvarInitRequestAction());
  const follow = (action: 1 | -1) =>
    endOf(selvar.selvarSubsActionRequestAction({type: 'authors', author_id: 4, action}));
  const block = (action: 1 | -1) => endOf(selvar.selvarDoBlacklistRequestAction({author_id: 5, action}));
  // An entry that is already there shows that blocking adds to the list and unblocking removes one
  // id: [9] becomes [9, 5] and then [9] again.
  store.dispatch(userReducerSetParam({key: 'user_blacklist', value: [9]}));
  await Promise.all([follow(1), block(1)]);
  expect(state().user_subscriptions.authors).toContain(4);
  expect(store.getState().user.user_blacklist).toEqual([9, 5]);
  await Promise.all([follow(-1), block(-1)]);
  expect(state().user_subscriptions.authors).not.toContain(4);
  expect(store.getState().user.user_blacklist).toEqual([9]);
});

test('who reads his feed and follows somebody keeps what he has read; an empty feed is filled', async () => {
  const follow = (author_id: number) =>
    endOf(selvar.selvarSubsActionRequestAction({type: 'authors', author_id, action: 1}));
  const load = (page: number) => endOf(selvar.selvarMyRequestAction({page}));
  // An empty feed is what makes the next follow ask for page 1.
  store.dispatch(selvar.selvarMySuccessAction({}));
  const {authors} = state().user_subscriptions;
  await follow(4);
  // The follow only sets off the request for the feed and ends without it, so the posts have to be
  // waited for.
  await waitFor(() => expect(state().selvar_my_payload.posts?.length).toBeGreaterThan(0));
  await load(2);
  const read = state().selvar_my_payload;
  await follow(5);
  // With posts in the feed the follow asks for nothing. The flag shows that no request is running,
  // the identity below that the two pages read so far were not replaced.
  expect(state().selvar_my_fetching).toBe(false);
  expect(state().selvar_my_payload).toBe(read);
  // Puts back the authors followed before this test, as both follows have added to them.
  store.dispatch(selvar.selvarReducerSetParam({key: 'user_subscriptions', value: {authors}}));
});

test('the latest answer names whom one follows, and an older one undoes no follow', async () => {
  await endOf(selvar.selvarInitRequestAction());
  // The world must have this user follow at least one author after its reset.
  const [followed] = state().user_subscriptions.authors!;
  const follow = (author_id: number, action: 1 | -1) =>
    endOf(selvar.selvarSubsActionRequestAction({type: 'authors', author_id, action}));
  const subs = () => endOf(selvar.selvarSubsRequestAction({type: 'authors', page: 1}));
  const stranger = state().selvar_author_subs.authors!.items[0].id;

  // Names the followed author alone, as things stood before the changes. Both ids change while it
  // is on its way, so for both the store decides: the stranger is in, the followed one out, and
  // [stranger] remains.
  const old = {subscriptions: [{id: followed}], authors: {items: [], page: 1, more: false}};
  // Follows come with two different answers, that of the subscriptions and that of the start, and
  // the same race has to end alike for both.
  for (const [path, body, ask] of [
    ['/subscriptions/authors/?', old, subs],
    ['/start/', {subscriptions: {authors: old}}, () => endOf(selvar.selvarInitRequestAction())],
  ] as const) {
    server.served.next({path, delay: 200, body});
    // Asked first and awaited last, so that both changes fall between the request and its answer.
    const end = ask();
    await Promise.all([follow(stranger, 1), follow(followed, -1)]);
    await end;
    expect(state().user_subscriptions.authors).toEqual([stranger]);
    // Takes both changes back, so that the second round begins where the first one did.
    await Promise.all([follow(stranger, -1), follow(followed, 1)]);
  }

  await follow(stranger, 1);
  await subs();
  // Here the answer is younger than the follow, and the list of records, not just that of ids, has
  // the stranger.
  expect(state().selvar_author_subs.subscriptions!.map(({id}) => id)).toContain(stranger);
  await follow(stranger, -1);
});

test('lists of followers keep apart, also those that a search has found', async () => {
  const ask = (userId: number, query?: string) =>
    endOf(selvar.selvarPublicSubsRequestAction({type: 'followers', userId, query, page: 1}));
  // The first and the third request differ in nothing but the search text. Without it in the key
  // they would share one list.
  await Promise.all([ask(1), ask(2), ask(1, 'mar')]);
  const names = (userId: number, query?: string) =>
    state().selvar_public_subs[selvar.publicListKey({type: 'followers', userId, query})]!.items!.map(
      ({nickname}) => nickname,
    );
  // Holds as long as the followers who match the search are all on the first page of the whole
  // list.
  expect(names(1, 'mar')).toEqual(names(1).filter(name => /mar/i.test(name)));
  expect(names(1)).not.toEqual(names(2));
});

test('who edits or deletes a comment keeps the further pages, and its answers quote what it says now', async () => {
  const post_id = 50225;
  const change = (asked: Omit<SelvarRequests['COMMENT_ACTION'], 'post_id'>) =>
    endOf(selvar.selvarCommentActionRequestAction({post_id, ...asked}));
  const list = () => state().selvar_comments_payload[post_id]!;
  const texts = () => list().items!.map(({text, toComment}) => [text, toComment?.text]);
  await change({action: 1, text: 'first'});
  // A new comment that answers nobody goes to the top, and its answer comes after it; the
  // expectations below rely on this order.
  const comment_id = list().items![0]!.id;
  await change({action: 1, text: 'answer', comment_id});
  // Pretends that a second page has been read and that more follow. A worker that loaded the list
  // anew after a change would lose these values.
  const held = {...list(), page: 2, more: true};
  const value = {...state().selvar_comments_payload, [post_id]: held};
  store.dispatch(selvar.selvarReducerSetParam({key: 'selvar_comments_payload', value}));

  await change({action: 2, text: 'edited', comment_id});
  // The second entry of a pair is the quoted text: the first comment quotes nothing, and its
  // answer must quote the edited words.
  expect(texts()).toEqual([
    ['edited', undefined],
    ['answer', 'edited'],
  ]);
  await change({action: -1, comment_id});
  // A deleted comment keeps its place and is marked, as is the quote in its answer, so the answer
  // does not hang in the air.
  expect(list()).toMatchObject({page: 2, more: true, items: [{deleted: true}, {toComment: {deleted: true}}]});
});

test('an older answer undoes no bookmark', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const [post] = state().selvar_post_list_payload.posts!;
  const {selvar_bookmarks_payload: before} = state();
  // An empty page that left before the bookmark was set and comes after it.
  server.served.next({path: '/posts/bookmarks/', delay: 200, body: {posts: [], page: 1, more: false}});
  const old = endOf(selvar.selvarBookmarksRequestAction({page: 1}));
  // Puts the post into the held list. When the empty answer arrives, the post is taken from there,
  // because its bookmark has changed since that answer was requested.
  const callback = () => store.dispatch(selvar.selvarBookmarksSuccessAction({...before, posts: [post]}));
  await endOf(selvar.selvarBookmarksActionRequestAction({post_id: post.id, action: 1, callback}));
  await old;
  expect(state().selvar_bookmarks_payload.posts).toEqual([post]);
});

test('all bookmarked posts are known as such, however many pages they fill', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  await endOf(selvar.selvarPostListRequestAction({page: 2}));
  const ids = state()
    .selvar_post_list_payload.posts!.map(({id}) => id)
    .slice(0, 12);
  const onOtherPhone = asking(server.served.world, 1, 'posts');
  for (const id of ids) await onOtherPhone(`POST posts/${id}/bookmark/`);
  // Without a comparer toSorted orders numbers as text. That does no harm here, since both sides
  // of the comparison are sorted alike.
  const known = () => state().selvar_bookmarked_payload.toSorted();
  await endOf(selvar.selvarInitRequestAction());
  // The first page is shorter than the twelve bookmarks, so the remaining ids can only become
  // known through further pages.
  expect(state().selvar_bookmarks_payload.posts!.length).toBeLessThan(12);
  // Further pages may still be on their way when the start has ended, hence the waiting.
  await waitFor(() => expect(known()).toEqual(ids.toSorted()));

  await onOtherPhone(`DELETE posts/${ids[0]}/bookmark/`);
  await endOf(selvar.selvarBookmarksRequestAction({page: 1}));
  // The removed id must disappear: a refresh from page 1 replaces what was known and does not
  // merely add to it.
  await waitFor(() => expect(known()).toEqual(ids.slice(1).toSorted()));
});

test('pages of bookmarks that bring nothing new come to an end', async () => {
  const posts = [{id: 3, reactions: {}}];
  const body = {posts, page: 1, more: true};
  // Each of the answers claims that more will follow but brings post 3 again. Going by that claim
  // alone would mean asking on and on; the search for further pages has to stop once a page adds
  // no new id.
  for (let page = 1; page <= 3; page++) server.served.next({path: '/posts/bookmarks/', body});
  await endOf(selvar.selvarBookmarksRequestAction({page: 1}));
  await waitFor(() => expect(state().selvar_bookmarked_fetching).toBe(false));
  expect(state().selvar_bookmarked_payload).toEqual([3]);
});

test('what a guest has none of may be null or an empty list', async () => {
  const posts = {posts: [{id: 3, reactions: {}}], page: 1, more: false};
  for (const none of [null, []]) {
    const body = {byBookmarks: none, mySelvar: none, subscriptions: none, posts};
    server.served.next({path: '/start/', body});
    expect(await endOf(selvar.selvarInitRequestAction())).toBe('accepted');
    expect(state().selvar_post_list_payload.posts).toHaveLength(1);
    // The test is signed in, so the start does write the feed, and an absent one becomes a list
    // without posts.
    expect(state().selvar_my_payload.posts).toEqual([]);
  }
});

test('an answer that makes no sense takes nothing away', async () => {
  await endOf(selvar.selvarInitRequestAction());
  const before = state();
  for (const [path, action] of [
    ['/start/', selvar.selvarInitRequestAction()],
    ['/subscriptions/authors/', selvar.selvarSubsRequestAction({type: 'authors', page: 1})],
  ] as const) {
    // An empty object has none of the parts of a start and no subscriptions either, so both
    // workers refuse it before they write anything.
    server.served.next({path, body: {}});
    expect(await endOf(action)).toBe('refused');
  }
  expect(state().selvar_init_payload).toBe(before.selvar_init_payload);
  expect(state().user_subscriptions).toBe(before.user_subscriptions);
});

test('people without a picture come without one, whatever lists them', async () => {
  // One entry has null for its pictures and the other is null altogether; the second one must not
  // break the reading of the list.
  const [person, nobody] = [{id: 3, nickname: 'Ann', avatar: null, image: null}, null];
  const items = {items: [person, nobody], page: 1, more: false};
  const posts = {posts: [{id: 3, title: 'One', image: null, author: person}], page: 1, more: false};
  const comments = {comments: [{id: 1, text: 'So', date: 1, author: person}], more: false, total: 1};
  // toEqual takes a missing field and an undefined one as the same, so either will do for the
  // pictures, while a null that is left over fails.
  const sound = {id: 3, nickname: 'Ann'};
  // A row holds the path, the answer, the request, and where the person is to be found afterwards.
  for (const [path, body, ask, shown] of [
    [
      '/posts/?page=1',
      posts,
      selvar.selvarPostListRequestAction({page: 1}),
      () => state().selvar_post_list_payload.posts![0].author,
    ],
    [
      '/posts/3/comments/',
      comments,
      selvar.selvarCommentsRequestAction({post_id: 3}),
      () => state().selvar_comments_payload[3].items[0].author,
    ],
    [
      '/authors/search/',
      items,
      selvar.selvarAuthorsRequestAction({query: 'ann', page: 1}),
      () => state().selvar_authors_payload.items![0],
    ],
    [
      '/profile/',
      person,
      userProfileRequestAction({clientId: 3}),
      () => store.getState().interactions.user_profile_payload[3],
    ],
  ] as const) {
    server.served.next({path, body});
    expect(await endOf(ask)).toBe('accepted');
    // A profile gets an empty list of tickers in addition, which the other places do not have.
    expect(shown()).toEqual(path === '/profile/' ? {...sound, selvarTopPostTickers: []} : sound);
  }
});

test('reactions and topics of complaints come without the gaps of their lists', async () => {
  // The gaps stand once before and once after the real entry, and one list is missing as a whole.
  const offers = {
    postReactions: [null, {code: 'like', icon: 'like.png'}],
    topicsClaimsPosts: [{id: 1, name: 'Spam'}, null],
    topicsClaimsComments: null,
  };
  server.served.next({path: '/start/', body: offers});
  await endOf(selvar.selvarInitRequestAction());
  // toMatchObject compares the length of arrays too, so a gap left in a list would be noticed.
  expect(state().selvar_init_payload).toMatchObject({
    postReactions: [{code: 'like'}],
    topicsClaimsPosts: [{id: 1}],
    topicsClaimsComments: [],
  });
});

test('a post stays when its author has gone', async () => {
  // The lost author has to be told from the lost post: the first post stays with an empty
  // nickname, the null entry goes.
  const gone = {posts: [{id: 3, author: null, reactions: {}}, null], page: 1, more: false};
  server.served.next({path: '/start/', body: {posts: gone, postsDay: gone, authorsDay: null}});
  await endOf(selvar.selvarInitRequestAction());
  const {selvar_post_list_payload: all, selvar_init_payload: start} = state();
  for (const {posts} of [all, start.postsDay!])
    expect(posts).toMatchObject([{id: 3, author: {nickname: ''}}]);
  expect(start.authorsDay).toEqual([]);
});

// A row gives the name, the request, the action that empties the field, and the field itself. The
// two clearing actions differ in form on purpose: one sets the field by its key, the other is a
// success with an empty object.
test.each([
  [
    'posts',
    selvar.selvarPostListRequestAction({page: 1, isSearch: true, query: 'e'}),
    selvar.selvarReducerSetParam({key: 'selvar_post_search_payload', value: {}}),
    () => state().selvar_post_search_payload,
  ],
  [
    'authors',
    selvar.selvarAuthorsRequestAction({page: 1, query: 'a'}),
    selvar.selvarAuthorsSuccessAction({}),
    () => state().selvar_authors_payload,
  ],
])('clearing the found %s drops the answer under way', async (_, request, clear, found) => {
  const end = endOf(request);
  store.dispatch(clear);
  await end;
  // Leaves time for a late answer to be written, which would otherwise go unnoticed after the
  // check.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(found()).toEqual({});
});

test('two profiles and two coins that are asked for at once have their own posts', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  // The set removes authors who occur more than once, so that two different profiles are asked
  // for.
  const authors = [...new Set(state().selvar_post_list_payload.posts!.map(({author}) => author.id))].slice(
    0,
    2,
  );
  const ofAuthor = (id: number) =>
    selvar.selvarPostListRequestAction({
      page: 1,
      isSearch: true,
      reducer: 'selvar_posts_by_user',
      forcedSearchParams: {authors: [{id}]},
    });
  const ofCoin = (ticker_id: number) =>
    selvar.selvarTickerPostsRequestAction({page: 1, ticker_id, reducer: 'selvar_posts_by_coin'});
  // All four are under way at the same time and two share each field. They may neither cancel one
  // another nor write over the other's list.
  const ends = await Promise.all([...authors.map(ofAuthor), ...[1, 2].map(ofCoin)].map(endOf));
  expect(ends).toEqual(Array(4).fill('accepted'));
  for (const id of authors) {
    const {posts} = state().selvar_posts_by_user[id];
    expect(new Set(posts!.map(({author}) => author.id))).toEqual(new Set([id]));
  }
  expect(state().selvar_posts_by_coin[1].posts).not.toEqual(state().selvar_posts_by_coin[2].posts);
});

test('the callback of own posts may ask for the next page at once', async () => {
  const body = {posts: [], more: true};
  server.served.next({path: '/account/posts/?page=1', body});
  // Resolves with the end of the second request, which the callback sends, and so waits for both.
  const last = await new Promise(resolve => {
    const callback = (page: number) => {
      // The flag must be down before the callback runs, as a caller may request the next page from
      // within it.
      expect(state().selvar_user_posts_fetching).toBe(false);
      resolve(endOf(selvar.selvarUserPostsRequestAction({page})));
    };
    store.dispatch(selvar.selvarUserPostsRequestAction({page: 1, callback}));
  });
  expect(last).toBe('accepted');
});

test('a full post lies in its file before the success is told', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const [{id, title}] = state().selvar_post_list_payload.posts!;
  await endOf(selvar.selvarSinglePostRequestAction({post_id: id}));
  // Reads the file right after the request has ended, without waiting: a post written only after
  // the success would be missing here.
  expect(await utils.getSetFullSelvarPost({set: false, data: {id}})).toMatchObject({id, title});
});

// The whole string is compared, including the order of its parts. The space becomes %20, several
// ids are joined by commas, and an empty text or a null date leaves no parameter behind.
test.each([
  ['two words', {end_date: 9, authors: [{id: 1}, {id: 2}]}, '&q=two%20words&dateTo=9&authors=1,2'],
  ['', {hashtags: [{id: 3}], start_date: null}, '&hashtags=3'],
])('a search for "%s" with %j asks %s', (text, params, expected) => {
  expect(postSearch(text, params)).toBe(expected);
});
