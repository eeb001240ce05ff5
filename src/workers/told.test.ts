/*
 * Checks that following an author and voting in a poll both tell the user when the server fails
 * without a word, and that the request still ends as refused.
 */
import {pollsSendAnswersRequestAction} from '#/store/slices/polls';
import {selvarSubsActionRequestAction} from '#/store/slices/selvar';
import {utils} from '#/utils';
import {endOf, withServer} from './forTests';

jest.mock('#/utils/texts/informUser');

const server = withServer();

test.each([
  ['follow', '/subscriptions/', selvarSubsActionRequestAction({type: 'authors', author_id: 4, action: 1})],
  ['vote', '/surveys/1/', pollsSendAnswersRequestAction({poll_id: 1, answers: {101: [10101]}})],
])('a %s that fails without a word of the server is told', async (_, path, request) => {
  jest.mocked(utils.informUser).mockClear();
  // The body is empty on purpose: it holds no message of the server's own.
  server.served.next({path, status: 500, body: {}});
  expect(await endOf(request)).toBe('refused');
  expect(utils.informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
});
