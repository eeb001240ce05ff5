/*
 * Follows bookmarks, settings and unfinished work through signing in and out. The fields that
 * withUser and withoutUser return are laid over the app slice by a mass import, so the tests chain
 * the two through the real store. The store is shared by all tests here, so each sets the fields
 * that it depends on.
 */
import {setUserAside} from '#/store/session/absentUser';
import {keepWork} from '#/store/session/keptWork';
import {appReducerMassImport, newsCachedBookmarksPopAction} from '#/store/slices/app';
import {newsBookmarkRequestAction} from '#/store/slices/news';
import {authSuccessAction, logoutSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {sendGuestBookmarks} from '#/workers/news/bookmarks';
import {withoutUser, withUser} from './signedInOut';

test('the next user finds neither rights nor bookmarks of the one before; those made as a guest stay', () => {
  const record = (id: number) => ({id}) as NewsItem;
  store.dispatch(
    appReducerMassImport({
      guest_bookmarks: [1, 2, 3],
      bookmarks_list_payload: {5: [2, 7]},
      cached_bookmarks: [record(7), record(1), record(8)],
      init_response_data: {
        postingLimit: 5,
        settings: {search_recent: ['his']},
        trevanoAlert: [{trevanoId: 1, alerts: []}],
        farming: {end: false, nextTimestamp: 9},
      },
    }),
  );
  // Taking 3 back leaves the guest's 1 and 2. The account's list was 2 and 7, so 2 survives as the
  // guest's own, while the records of 7 and 8 go.
  store.dispatch(newsCachedBookmarksPopAction(3));
  expect(withoutUser(store.getState().app)).toEqual({
    is_moderator: false,
    init_response_data: {postingLimit: 5, farming: {end: false}},
    search_recent: [],
    guest_bookmarks: null,
    unsent_bookmarks: null,
    given_bookmarks: [1, 2],
    // The record of the second is still to be fetched.
    bookmarks_list_payload: [1, 2],
    cached_bookmarks: [record(1)],
  });
});

// Of the unsent 1 and 2 the account already holds 2, so only 1 is requested and joins the list.
// The second call must find nothing left to send.
test('what a guest has bookmarked comes into his account once, beside what that holds', () => {
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  store.dispatch(appReducerMassImport({unsent_bookmarks: [1, 2], bookmarks_list_payload: {5: [2, 7]}}));
  const dispatch = jest.spyOn(store, 'dispatch');
  sendGuestBookmarks();
  sendGuestBookmarks();
  const sent = dispatch.mock.calls.filter(([{type}]) => type === newsBookmarkRequestAction.type);
  expect(sent).toEqual([[newsBookmarkRequestAction({article_id: 1, action: 1, isQuiet: true})]]);
  expect(store.getState().app.bookmarks_list_payload).toEqual([2, 7, 1]);
});

test('what one user has bookmarked as a guest goes into no other account, until a guest bookmarks it anew', () => {
  const app = () => store.getState().app;
  const change = (fields: Partial<ReturnType<typeof app>>) => store.dispatch(appReducerMassImport(fields));
  // With nothing unsent, 1 and 2 count as given to an account, and signing out notes them in
  // given_bookmarks. At the next sign-in only 3 is unsent, and the cached record of 2 is dropped.
  change({...withUser({...app(), bookmarks_list_payload: [1, 2]}), unsent_bookmarks: null});
  change(withoutUser(app()));
  const cached_bookmarks = [{id: 3}, {id: 2}] as NewsItem[];
  change({bookmarks_list_payload: [1, 2, 3], cached_bookmarks});
  expect(withUser(app())).toMatchObject({
    guest_bookmarks: [1, 2, 3],
    unsent_bookmarks: [3],
    cached_bookmarks: [{id: 3}],
  });
  // Popping 1 ends its mark as given, so it counts as a guest's new bookmark and is unsent again
  // beside 3.
  store.dispatch(newsCachedBookmarksPopAction(1));
  expect(withUser(app())).toMatchObject({unsent_bookmarks: [1, 3]});
});

test("what the account of an absent user doesn't know yet is his alone, and gone when he has left himself", () => {
  const app = () => store.getState().app;
  store.dispatch(authSuccessAction({id: 7, nickname: 'Boris'}));
  const known_settings = {pinned_coins: [1], search_recent: []};
  const chosen = {pinned_coins: [1, 3], search_recent: ['his']};
  store.dispatch(appReducerMassImport({known_settings, ...chosen}));
  store.dispatch({type: 'OFFLINE'});
  // Without a connection the request stays in the queue, which setUserAside keeps together with
  // the user's choices.
  store.dispatch(newsBookmarkRequestAction({article_id: 9, action: 1}));
  keepWork('a form', 'His text.');
  setUserAside();
  store.dispatch(authSuccessAction({}));
  // The owner is named because the session is already empty: work can still be refused after its
  // user has gone.
  keepWork('another form', 'Refused later.', 7);
  store.dispatch(appReducerMassImport(withoutUser(app())));

  expect(app().absent_user?.queue).toContainEqual(newsBookmarkRequestAction({article_id: 9, action: 1}));
  expect(app().search_recent).toEqual([]);
  expect(withUser(app(), 7)).toMatchObject({
    ...chosen,
    known_settings,
    kept_work: [{work: 'His text.'}, {work: 'Refused later.'}],
  });
  // For user 8 the record of user 7 is dropped whole. No search_recent is returned at all, so a
  // mass import would leave the device's own as it is.
  const other = withUser(app(), 8);
  expect(other).toMatchObject({absent_user: null, kept_work: [], known_settings: {search_recent: []}});
  expect(other).not.toHaveProperty('search_recent');

  // After a deliberate sign-out even work that names user 7 as its owner is no longer kept.
  store.dispatch(logoutSuccessAction());
  keepWork('a form', 'Too late.', 7);
  expect(app()).toMatchObject({absent_user: null, kept_work: []});
});
