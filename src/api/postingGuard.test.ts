/*
 * Checks the posting guard against the real store, with only the message display mocked. The steps
 * build on one another: no earlier comment, one 12 seconds ago, then the limit lifted.
 */
import {showMessage} from '#/platform/exchange/messages';
import {appReducerSetParam} from '#/store/slices/app';
import {lastInteractionSetAction} from '#/store/slices/interactions';
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import {checkFrequency} from './postingGuard';

jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

test('a comment too soon after the last one is refused, and the user reads how long to wait', () => {
  store.dispatch(langSetAction('EN'));
  const refused = jest.fn(() => ({type: 'REFUSED'}));
  const start = {...store.getState().app.init_response_data!, postingLimit: 30};
  store.dispatch(appReducerSetParam({key: 'init_response_data', value: start}));
  expect(checkFrequency(refused, 'comment')).toBe(true);

  // Freezes the clock on a whole second; otherwise time passing during the test could change the
  // expected wait.
  const now = Math.floor(Date.now() / 1000);
  jest.spyOn(Date, 'now').mockReturnValue(now * 1000);
  // With a limit of 30 seconds and 12 gone, 18 remain, the number expected in the message.
  store.dispatch(lastInteractionSetAction({interactionType: 'comment', lastInteraction: now - 12}));
  // The last comment does not hold back a reaction, as each kind is timed separately.
  expect(checkFrequency(refused, 'reaction')).toBe(true);
  expect(checkFrequency(refused, 'comment')).toBe(false);
  expect(refused).toHaveBeenCalledTimes(1);
  expect(showMessage).toHaveBeenCalledWith(
    expect.objectContaining({type: 'warning', message: expect.stringContaining('18 ')}),
  );

  // The 12 seconds still stand, so it is this flag alone that lets the comment through.
  store.dispatch(appReducerSetParam({key: 'posting_limit', value: false}));
  expect(checkFrequency(refused, 'comment')).toBe(true);
});
