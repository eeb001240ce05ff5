/*
 * Plays a server that refuses every upload, against the real store and with fake timers. Uploads
 * are counted by their dispatched requests, and each failure is reported by hand: first the error
 * action, then folioUploadEnded, which reads that error from the store.
 */
import {folioAllSetAction} from '#/store/slices/app';
import {
  folioMigrationErrorAction,
  folioMigrationRequestAction,
  folioSuccessAction,
} from '#/store/slices/trevano';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import {accountFoliosCame, dropHeldQuestion, folioUploadEnded} from './folioQuestion';

jest.useFakeTimers();

const own: Folio = {id: 'a', main: true, name: 'Own', createdAt: 1, updatedAt: 1, folio_coins: {}};
const MINUTE = 60_000;

test('a server that fails gets eleven uploads with pauses, a refresh begins anew, and a sign-out ends them', () => {
  const dispatch = jest.spyOn(store, 'dispatch');
  const uploads = () => dispatch.mock.calls.filter(([{type}]) => type === folioMigrationRequestAction.type);
  const fail = () => {
    // During a pause no upload is away, and a failure reported then would be counted without one.
    if (!store.getState().trevano.folio_migration_fetching) return;
    store.dispatch(folioMigrationErrorAction());
    folioUploadEnded();
  };
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  store.dispatch(folioAllSetAction([own]));
  // Nobody knows yet what the account holds.
  accountFoliosCame();
  expect(uploads()).toHaveLength(0);

  store.dispatch(folioSuccessAction([]));
  accountFoliosCame();
  fail();
  jest.advanceTimersByTime(1000);
  // The first pause lasts 2 ** 1 = 2 seconds, so one second later there is still a single upload.
  expect(uploads()).toHaveLength(1);
  for (let tries = 0; tries < 20; tries++) {
    jest.advanceTimersByTime(MINUTE);
    fail();
  }
  // The first upload and ten retries: the eleventh failure exceeds RETRIES and sets no timer.
  expect(uploads()).toHaveLength(11);

  accountFoliosCame();
  expect(uploads()).toHaveLength(12);
  fail();
  dropHeldQuestion();
  jest.advanceTimersByTime(MINUTE);
  expect(uploads()).toHaveLength(12);
});
