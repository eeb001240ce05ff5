/*
 * Sends request actions through the store to a test server and reads the state that the comment
 * workers leave behind. Timing is what many cases are about: an answer gets lost after the server
 * has acted, or it is held back while the user changes something. The spies wrap the real client,
 * so the server still sees these requests, except where a whole answer is made up.
 */
import {api, selvarAPI} from '#/client/clients';
import {
  addCommentRequestAction,
  commentReactionRequestAction,
  commentsListRequestAction,
} from '#/store/slices/interactions';
import {selvarCommentActionRequestAction, selvarCommentsRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import {recentArticles} from '../../../server/data/news/articles';
import {asking, testStart} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

/**
 * The server's clock stands at `testStart`. The test of a lost answer sets the phone's clock to
 * the same moment, because addOnce compares a comment's date with the time of sending.
 */
const server = withServer({clock: () => testStart});
beforeEach(() => server.signIn());
afterEach(() => jest.restoreAllMocks());

const POST = 50225;
const article = () => recentArticles(server.served.world, ['en'])[0].id;
const textsIn = (article_id: number) =>
  store.getState().interactions.comments_list_payload[article_id].items.map(({content}) => content);

const text = 'A thought.';
test.each([
  {
    under: 'an article',
    client: api,
    add: () => addCommentRequestAction({article_id: article(), content: text}),
    load: () => commentsListRequestAction({article_id: article(), page: 1}),
    texts: () => textsIn(article()),
  },
  {
    under: 'a post',
    client: selvarAPI,
    add: () => selvarCommentActionRequestAction({action: 1, post_id: POST, text}),
    load: () => selvarCommentsRequestAction({post_id: POST, page: 1}),
    texts: () => store.getState().selvar.selvar_comments_payload[POST].items.map(comment => comment.text),
  },
])(
  'a comment under $under whose answer was lost is sent again, and stands there once',
  async ({client, add, load, texts}) => {
    jest.spyOn(Date, 'now').mockReturnValue(testStart);
    const {post} = client;
    jest.spyOn(client, 'post').mockImplementationOnce(async (...asked) => {
      // The server takes the comment and the phone sees a network error. This holds for one
      // request; later ones go through as usual.
      await post(...asked);
      return {ok: false, status: null, problem: 'NETWORK_ERROR'};
    });
    expect(await endOf(add())).toBe('refused');
    // The same content in a new action counts as the same comment, since addOnce compares by
    // value. It finds the comment in the newest page and returns it without posting again.
    expect(await endOf(add())).toBe('accepted');
    // Loading anew makes the next line count what the server holds, not what the worker added to
    // the list.
    await endOf(load());
    expect(texts().filter(said => said === text)).toHaveLength(1);
  },
);

test('an answer without the comment is none', async () => {
  // The request succeeds, but its data has no id, which addOnce treats as a refusal.
  jest.spyOn(api, 'post').mockResolvedValueOnce({ok: true, status: 200, problem: null, data: {}} as never);
  expect(await endOf(addCommentRequestAction({article_id: article(), content: 'Another one.'}))).toBe(
    'refused',
  );
});

/** The next answer stays on its way until it is delivered. */
function holdNextAnswer() {
  const {get} = api;
  let deliver = () => {};
  // A promise runs its function at once, so `deliver` is already the real one when it is returned.
  const held = new Promise<void>(resolve => (deliver = resolve));
  jest.spyOn(api, 'get').mockImplementationOnce(async (...asked) => {
    // The server is asked right away and just the answer waits, so it may date from before the
    // user's change.
    const answer = await get<any>(...asked);
    await held;
    return answer;
  });
  return deliver;
}

/** Asks for the first page, whose answer stays on its way while the user does something. */
async function loadDuring(article_id: number, act: () => Promise<unknown>) {
  const deliver = holdNextAnswer();
  // Not awaited here: the page has to be on its way while `act` runs.
  const page = endOf(commentsListRequestAction({article_id, page: 1}));
  await act();
  deliver();
  await page;
}

test('a page that was on its way takes neither a new comment nor a reaction from the screen', async () => {
  const article_id = article();
  await loadDuring(article_id, () =>
    endOf(addCommentRequestAction({article_id, content: 'Another thought.'})),
  );
  expect(textsIn(article_id)).toContain('Another thought.');

  const [{id: commentId}] = store.getState().interactions.comments_list_payload[article_id].items;
  const like = {commentId, reaction_code: 'like', action_type: 'reaction'} as const;
  await loadDuring(article_id, () => endOf(commentReactionRequestAction(like)));
  expect(store.getState().interactions.reactions_by_comments[commentId]).toEqual({like: 1});
});

test('a reaction that was taken back on another phone is gone when the comments come again', async () => {
  const article_id = article();
  const load = () => endOf(commentsListRequestAction({article_id, page: 1}));
  await load();
  const {interactions} = store.getState();
  const [{id: commentId}] = interactions.comments_list_payload[article_id].items;
  await endOf(commentReactionRequestAction({commentId, reaction_code: 'like', action_type: 'reaction'}));
  // This goes to the server directly, past the workers, so the store still holds the like and no
  // own change is noted.
  await asking(server.served.world, 1)(`DELETE articles/comments/${commentId}/reactions/like/`);
  await load();
  // The answer no longer names the reaction, so ownReactions puts null over the held one.
  expect(store.getState().interactions.user_comment_reactions[commentId]).toBeFalsy();
});
