/*
 * Runs toggleBookmark on the real store and a test server, then reads back the ids, the cached
 * records or the requests.
 */
import {waitFor} from '#/forTests';
import {appReducerMassImport, newsBookmarksListSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {withServer} from '#/workers/forTests';
import {toggleBookmark} from './bookmarking';

const server = withServer();
const ids = () => store.getState().app.bookmarks_list_payload;
const toggle = (id: number) => toggleBookmark({id, withMessage: false});

test('two quick bookmarks both stay, and lists by rubric become one', async () => {
  // The groups become 30, 50, 51. As 50 is already there, its toggle removes it, while 1 and 2
  // join the end.
  store.dispatch(newsBookmarksListSuccessAction({3: [30], 5: [50, 51]}));
  await Promise.all([toggle(1), toggle(2), toggle(50)]);
  expect(ids()).toEqual([30, 51, 1, 2]);
});

test('one that another phone had taken off comes back at the top', async () => {
  const records = [{id: 3}, {id: 2}, {id: 1}] as NewsItem[];
  // Record 1 is cached but not in the list of ids, so the toggle adds it.
  store.dispatch(appReducerMassImport({cached_bookmarks: records, bookmarks_list_payload: [2, 3]}));
  await toggle(1);
  expect(store.getState().app.cached_bookmarks.map(({id}) => id)).toEqual([1, 3, 2]);
});

test('the whole text is fetched unless it is on the device; only a user tells the server', async () => {
  store.dispatch({type: 'ONLINE'});
  await utils.cacheNews({id: 11} as NewsItem);
  await toggle(11);
  await toggle(12);
  await server.signIn();
  await toggle(13);
  // Sorted, because the GET and the POST for 13 may arrive in either order.
  const asked = () =>
    [11, 12, 13].map(id =>
      server
        .asked(`/${id}/`)
        .map(({method}) => method)
        .sort(),
    );
  // The requests go on after the toggle has resolved, hence the wait.
  await waitFor(() => expect(asked()).toEqual([[], ['GET'], ['GET', 'POST']]));
});
