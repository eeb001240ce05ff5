/*
 * Makes the device's storage fail and counts the messages shown, once signed out and once signed
 * in.
 */
import {showMessage} from '#/platform/exchange/messages';
import {documents} from '#/platform/storage/documents';
import {authSuccessAction} from '#/store/slices/user';
import {persistor, store} from '#/store/store';
import {utils} from '#/utils';
import {keepFolios} from './keepFolios';

jest.mock('#/platform/exchange/messages');

test.each([
  ['whoever has the only copy is told', {}, 1],
  ['an account holds them, too', {id: 1, nickname: 'Ada'}, 0],
])('portfolios that the device can’t keep: %s', async (_, user, messages) => {
  // The count of the first case would otherwise carry over into the second.
  jest.clearAllMocks();
  await persistor.whenRestored();
  store.dispatch(authSuccessAction(user));
  const write = jest.spyOn(documents, 'write').mockRejectedValue(new Error('No space left'));
  keepFolios();
  // The function returns no promise to await, so the rejected writing gets a moment to reach its
  // handler before the mock is removed.
  await utils.asyncDelay(10);
  write.mockRestore();
  expect(showMessage).toHaveBeenCalledTimes(messages);
});
