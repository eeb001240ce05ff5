/*
 * Checks, with the real store and a development server, that a written comment is neither doubled
 * nor lost when the network misbehaves. Each test replaces a single API call once and lets the
 * rest through.
 */
import {api} from '#/api/client/clients';
import {addCommentRequestAction, commentsListRequestAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import {recentArticles} from '../../server/data/news/articles';
import {endOf, withServer} from './forTests';

const server = withServer({clock: () => Date.now()});
beforeEach(() => server.signIn());
// Gives the api its own methods back, so that the next test takes the real ones.
afterEach(() => jest.restoreAllMocks());

const article = () => recentArticles(server.served.world, ['en'])[0].id;
const textsIn = (article_id: number) =>
  store.getState().interactions.comments_list_payload[article_id].items.map(({content}) => content);

test('a comment whose answer was lost is sent again, and stands there once', async () => {
  const article_id = article();
  const add = () => endOf(addCommentRequestAction({article_id, content: 'A thought.'}));
  const {post} = api;
  jest.spyOn(api, 'post').mockImplementationOnce(async (...asked) => {
    // The comment does reach the server and only the answer is lost, so the second attempt repeats
    // one that is already there.
    await post(...asked);
    return {ok: false, status: null, problem: 'NETWORK_ERROR'};
  });
  expect(await add()).toBe('refused');
  expect(await add()).toBe('accepted');
  await endOf(commentsListRequestAction({article_id, page: 1}));
  expect(textsIn(article_id).filter(text => text === 'A thought.')).toHaveLength(1);
});

test('a page that was on its way when a comment was written does not take it from the screen', async () => {
  const article_id = article();
  const {get} = api;
  let deliver = () => {};
  const held = new Promise<void>(resolve => (deliver = resolve));
  jest.spyOn(api, 'get').mockImplementationOnce(async (...asked) => {
    // The page is asked for before the comment is sent, but held back until deliver is called.
    const answer = await get<any>(...asked);
    await held;
    return answer;
  });
  const page = endOf(commentsListRequestAction({article_id, page: 1}));
  await endOf(addCommentRequestAction({article_id, content: 'Another thought.'}));
  // Only now, with the comment accepted, does the older page arrive.
  deliver();
  await page;
  expect(textsIn(article_id)).toContain('Another thought.');
});
