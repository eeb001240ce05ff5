import {pollsSendAnswersRequestAction} from '#/store/slices/polls';
import {utils} from '#/utils';
import {endOf, withServer} from './forTests';

jest.mock('#/utils/texts/informUser');

const server = withServer();

test('a vote that fails without a word of the server is told', async () => {
  server.served.next({path: '/surveys/1/', status: 500, body: {}});
  const vote = pollsSendAnswersRequestAction({poll_id: 1, answers: {101: [10101]}});
  expect(await endOf(vote)).toBe('refused');
  expect(utils.informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
});
