/*
 * Checks that a refused push subscription is requested again, and that an accepted one is not
 * while the tokens stay the same.
 */
import {tellRequestEnd} from '#/store/core/requestEnds';
import {appReducerMassImport} from '#/store/slices/app';
import {commonNotifsSubRequestAction} from '#/store/slices/common';
import {store} from '#/store/store';
import {subscribeToPushes} from './push';

test('a subscription that has failed is sent again, one that was accepted is not', async () => {
  store.dispatch(appReducerMassImport({device_token: 'device', push_token: 'push'}));
  const dispatch = jest.spyOn(store, 'dispatch');
  const sent = () => dispatch.mock.calls.filter(([{type}]) => type === commonNotifsSubRequestAction.type);
  for (const end of ['refused', 'accepted'] as const) {
    subscribeToPushes();
    tellRequestEnd(sent().at(-1)![0], end);
    // The outcome is noted in a promise callback, which must run before the next call.
    await Promise.resolve();
  }
  subscribeToPushes();
  expect(sent()).toHaveLength(2);
});
