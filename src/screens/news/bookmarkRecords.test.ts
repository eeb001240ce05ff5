/*
 * Runs fillBookmarks through the store and a test server, and checks which records it leaves and
 * which articles it asks for.
 */
import {waitFor} from '#/forTests';
import {appReducerMassImport, newsBookmarksListSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {withServer} from '#/workers/forTests';
import {fillBookmarks} from './bookmarkRecords';

jest.mock('#/platform/running/timing', () => ({
  ...jest.requireActual('#/platform/running/timing'),
  asyncDelay: () => Promise.resolve(true),
}));

const server = withServer();
const GONE = 999_999_995;
const ids = Array.from({length: 4}, (_, place) => 400_000 + 5 * place);

const records = () => store.getState().app.cached_bookmarks.map(({id}) => id);
const asked = () => server.asked('/articles/').map(({url}) => Number(url.match(/articles\/(\d+)/)?.[1]));
const bookmark = (bookmarks_list_payload: number[]) =>
  store.dispatch(appReducerMassImport({cached_bookmarks: [], bookmarks_list_payload}));

beforeEach(async () => {
  store.dispatch({type: 'ONLINE'});
  await utils.deleteCachedNews([]);
  // Empties the same array, so that the requests of one test don't count in the next.
  server.served.calls.length = 0;
});

test('the missing articles come one after another; one that is gone is skipped until the next pass', async () => {
  bookmark([ids[0], GONE, ids[1]]);
  // This article is on the device already, so it gets its record without a request.
  await utils.cacheNews({id: ids[0], title: 'Kept', content: ''} as never);
  fillBookmarks();
  await waitFor(() => expect(records()).toEqual([ids[1], ids[0]]));
  expect(asked()).toEqual([GONE, ids[1]]);
  // fillBookmarks does nothing while a pass is running, so the first pass has to end before the
  // second call. The new pass starts with an empty set of tried ids and asks for GONE again, but
  // not for ids[1], which has its record.
  await utils.asyncDelay();
  fillBookmarks();
  await waitFor(() => expect(asked()).toEqual([GONE, ids[1], GONE]));
});

test('what was taken off while it was on its way stays off', async () => {
  bookmark(ids.slice(0, 3));
  let letGo = () => {};
  server.served.next({path: `/${ids[0]}/`, held: new Promise<void>(go => (letGo = go))});
  fillBookmarks();
  // The bookmark goes while the answer is held back. fill looks at isBookmarked only after the
  // fetch, so ids[0] gets no record.
  store.dispatch(newsBookmarksListSuccessAction([ids[1], ids[2]]));
  letGo();
  await waitFor(() => expect(records()).toEqual([ids[2], ids[1]]));
});
