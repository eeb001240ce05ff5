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
const ids = Array.from({length: 12}, (_, place) => 400_000 + 5 * place);
const whole = (id: number) => ({id, title: `Article ${id}`, content: ''});

const records = () => store.getState().app.cached_bookmarks.map(({id}) => id);
/** The articles of each request, in its order. */
const asked = () =>
  server.asked('/articles/').map(({url}) => url.match(/(?:offline\/\?id=|articles\/)(\d[\d,]*)/)?.[1]);
const bookmark = (bookmarks_list_payload: number[]) =>
  store.dispatch(appReducerMassImport({cached_bookmarks: [], bookmarks_list_payload}));

beforeEach(async () => {
  store.dispatch({type: 'ONLINE'});
  await utils.deleteCachedNews([]);
  server.served.calls.length = 0;
});

test('a new phone asks for the articles of a long list together, the newest first', async () => {
  bookmark(ids);
  fillBookmarks();
  const newest = ids.toReversed();
  await waitFor(() => expect(records()).toEqual(newest));
  expect(asked()).toEqual([newest.slice(0, 10).join(), newest.slice(10).join()]);
});

test.each([
  ['with gaps', {body: [null, whole(ids[1]), whole(ids[5])]}, [ids[2], ids[0]]],
  ['without texts', {body: ids.map(id => ({id, title: 'Short'}))}, [ids[2], ids[1], ids[0]]],
  ['of another form', {body: {}}, [ids[2], ids[1], ids[0]]],
  ['that refuses', {status: 500}, [ids[2], ids[1], ids[0]]],
])('what an answer %s lacks is asked for by itself', async (_, answer, alone) => {
  const bookmarked = ids.slice(0, 3);
  bookmark(bookmarked);
  server.served.next({path: '/offline/', ...answer});
  fillBookmarks();
  await waitFor(() => expect(records()).toEqual(bookmarked.toReversed()));
  expect(asked().slice(1)).toEqual(alone.map(String));
});

test('an article that is gone is given up until the list is opened again', async () => {
  bookmark([GONE, ids[0]]);
  const tries = () => asked().filter(each => each === String(GONE)).length;
  fillBookmarks();
  await waitFor(() => expect(tries()).toBe(1));
  await waitFor(() => expect(records()).toEqual([ids[0]]));
  fillBookmarks();
  await utils.asyncDelay();
  expect(tries()).toBe(1);
  fillBookmarks({again: true});
  await waitFor(() => expect(tries()).toBe(2));
});

test('what was taken off while it was on its way stays off', async () => {
  bookmark(ids.slice(0, 3));
  let letGo = () => {};
  server.served.next({path: '/offline/', held: new Promise<void>(go => (letGo = go))});
  fillBookmarks();
  store.dispatch(newsBookmarksListSuccessAction([ids[0], ids[2]]));
  letGo();
  await waitFor(() => expect(records()).toEqual([ids[2], ids[0]]));
});
