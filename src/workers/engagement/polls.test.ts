/*
 * Runs the requests for polls through the store against a test server and checks what the state
 * holds after accepted, refused, damaged and late answers. A poll moves from its questions to its
 * results with a vote, and the cases guard that step: a refusal must leave the questions, and
 * questions that arrive late must leave the results. The last case follows a vote across a change
 * of user.
 */
import {appReducerSetParam} from '#/store/slices/app';
import {logoutResetInteractionsCache} from '#/store/slices/interactions';
import {newsAllRequestAction} from '#/store/slices/news';
import * as polls from '#/store/slices/polls';
import {store} from '#/store/store';
import {endOf, withServer} from '../forTests';

const server = withServer();
const state = () => store.getState();
/**
 * The poll cards within the news list held under the key -1.
 */
const cards = () => state().news.list_payload[-1].items.filter(({type}) => type === 'poll');

test('new polls appear among the news that are already shown', async () => {
  await endOf(newsAllRequestAction());
  expect(cards()).toHaveLength(0);
  expect(await endOf(polls.pollsRequestAction())).toBe('accepted');
  expect(state().polls.polls_payload.length).toBeGreaterThan(0);
  expect(cards().length).toBeGreaterThan(0);

  // The second load brings nothing new, so the list must remain the same object and not merely an
  // equal one.
  const before = state().news.list_payload[-1];
  await endOf(polls.pollsRequestAction());
  expect(state().news.list_payload[-1]).toBe(before);
});

test('after an accepted answer the poll holds its results, after a refused one its questions', async () => {
  // The expectation runs inside the callback: the poll has to be in the state by then, as the same
  // object that is handed over.
  const callback = jest.fn(poll => expect(state().polls.polls_by_id[2]).toBe(poll));
  await endOf(polls.pollsGetOneRequestAction({poll_id: 2, callback}));
  // Without this line a callback that is not called would go unnoticed, along with the expectation
  // in it.
  expect(callback).toHaveBeenCalledTimes(1);
  const [question] = state().polls.polls_by_id[2].survey!.questions;
  const vote = () =>
    endOf(
      polls.pollsSendAnswersRequestAction({poll_id: 2, answers: {[question.id]: [question.answers[0].id]}}),
    );
  // Fails one request, so the first vote is refused and the second gets through with the same
  // questions.
  server.served.next({path: '/surveys/2/', status: 500});
  expect(await vote()).toBe('refused');
  expect(state().polls.polls_by_id[2].survey).toBeDefined();
  expect(await vote()).toBe('accepted');
  const {results} = state().polls.polls_by_id[2];
  expect(results?.questions[0].answers[0].checked).toBe(true);

  // The next user may vote, too, and doesn't see what this one has chosen.
  store.dispatch(logoutResetInteractionsCache());
  expect(state().polls.polls_by_id).toEqual({});
});

test('an answer without a poll, such as the log-in page of a hotel, leaves the questions where they are', async () => {
  const load = () => endOf(polls.pollsGetOneRequestAction({poll_id: 1}));
  await load();
  const held = state().polls.polls_by_id[1];
  // One body is a record without a poll, the other no record at all. Each is served twice, because
  // one request uses up one prepared answer.
  for (const body of [{}, '<html></html>']) {
    server.served.next({path: '/surveys/1/', body});
    expect(await load()).toBe('refused');
    server.served.next({path: '/surveys/1/', body});
    const answers = {101: [10101]};
    expect(await endOf(polls.pollsSendAnswersRequestAction({poll_id: 1, answers}))).toBe('refused');
    // The same object as before: neither the load nor the vote has replaced it.
    expect(state().polls.polls_by_id[1]).toBe(held);
  }
});

test('a question in own words needs no answers, and a damaged one leaves the others alone', async () => {
  // The percentage comes as text and is expected as the number 33.3; the null beside it is
  // dropped.
  const answers = [{id: 1, title: 'Yes', percent: '33.3'}, null];
  const questions = [
    null,
    {id: 5, title: 'Why?', answerType: 'text', type: 'text'},
    {id: 6, title: 'So?', answers},
  ];
  server.served.next({path: '/surveys/1/', body: {results: {description: '', questions}}});
  await endOf(polls.pollsGetOneRequestAction({poll_id: 1}));
  // The lengths of the lists must match, too, so the null question has to be gone, and the one in
  // own words gets an empty list of answers.
  expect(state().polls.polls_by_id[1].results!.questions).toMatchObject([
    {id: 5, answers: []},
    {id: 6, answers: [{id: 1, percent: 33.3, subQuestions: []}]},
  ]);
});

test('two polls load at once, and questions that were asked for before a vote leave its results alone', async () => {
  const load = (poll_id: number) => endOf(polls.pollsGetOneRequestAction({poll_id}));
  const body = {survey: {description: '', questions: []}};
  server.served.next({path: '/surveys/3/', delay: 300, body});
  // Not awaited: the questions of poll 3 stay on their way while poll 1 loads and the vote on poll
  // 3 is accepted.
  const slow = load(3);
  expect(await load(1)).toBe('accepted');
  const answers = {301: [30101]};
  expect(await endOf(polls.pollsSendAnswersRequestAction({poll_id: 3, answers}))).toBe('accepted');
  // The late answer still counts as accepted, though the results stay in place.
  expect(await slow).toBe('accepted');
  expect(state().polls.polls_by_id[1].survey).toBeDefined();
  expect(state().polls.polls_by_id[3].results).toBeDefined();
});

test("a vote that waits for the device's address doesn't get into the next user's account", async () => {
  // Counts just the sent votes, since loading the poll uses the same path.
  const votes = () => server.asked('/surveys/1/').filter(({method}) => method === 'POST').length;
  const pause = () => new Promise(resolve => setTimeout(resolve, 100));
  const before = votes();
  let letGo = () => {};
  // The address is held back until `letGo` is called, which keeps the vote waiting before it is
  // sent.
  server.served.next({path: '/address/', body: '1.2.3.4', held: new Promise<void>(go => (letGo = go))});
  const ip_endpoint = `${server.served.urls.main}address/`;
  store.dispatch(appReducerSetParam({key: 'init_response_data', value: {ip_endpoint}}));
  await server.signIn(1);
  const vote = endOf(polls.pollsSendAnswersRequestAction({poll_id: 1, answers: {101: [10101]}}));
  // Gives the vote time to reach the request for the address before the user signs out.
  await pause();
  await server.signOut();
  await server.signIn(2);
  // The vote ends as refused while the address is still held back, so its end doesn't depend on
  // that answer.
  expect(await vote).toBe('refused');
  letGo();
  // A vote sent late would need a moment to arrive; counting at once could miss it.
  await pause();
  expect(votes()).toBe(before);
});
