/*
 * Sends a vote that the server fails in three ways and counts the messages to the user: one for a
 * mute 500 or a page with status 413, none for a 404.
 */
import {pollsSendAnswersRequestAction} from '#/store/slices/polls';
import {utils} from '#/utils';
import {endOf, withServer} from './forTests';

jest.mock('#/utils/texts/informUser');

const server = withServer();

test.each([
  ['without a word of the server', 500, {}, 1],
  ['with a page in place of an answer', 413, '<html>Too large</html>', 1],
  ['since its poll is gone', 404, '<html>Not found</html>', 0],
])('a vote that fails %s is told, unless it is made anew', async (_, status, body, times) => {
  // Otherwise the messages of earlier rows would count too.
  jest.mocked(utils.informUser).mockClear();
  server.served.next({path: '/surveys/1/', status, body});
  const vote = pollsSendAnswersRequestAction({poll_id: 1, answers: {101: [10101]}});
  expect(await endOf(vote)).toBe('refused');
  expect(utils.informUser).toHaveBeenCalledTimes(times);
});
