/*
 * Dispatches the account's answers into the real store and counts, by action type, what is
 * requested in return. The store and the module's failure count outlive each test; beforeEach only
 * clears the recorded calls, signs in and puts back the one portfolio. The first test therefore
 * has to run before any other has dispatched an account's list.
 */
import {folioAllSetAction} from '#/store/slices/app';
import {
  folioMigrationErrorAction,
  folioMigrationRequestAction,
  folioRequestAction,
  folioSuccessAction,
} from '#/store/slices/trevano';
import {proPinEnteredAction, proSetSecurityAction} from '#/store/slices/pro';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {Folio, FolioTransaction} from '#/types/folio';
import {accountFoliosCame, dropHeldQuestion, folioUploadEnded, goOnWithHeld} from './foliosInStep';

jest.useFakeTimers();

const own: Folio = {id: 'a', main: true, name: 'Own', createdAt: 1, updatedAt: 1, folio_coins: {}};
const MINUTE = 60_000;

/**
 * The spy passes each action on to the store, and mockClear forgets the calls without ending that.
 */
const dispatch = jest.spyOn(store, 'dispatch');
const sent = ({type}: {type: string}) =>
  dispatch.mock.calls.filter(([action]) => action.type === type).length;
beforeEach(() => {
  dispatch.mockClear();
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  store.dispatch(folioAllSetAction([own]));
});

test('a server that fails gets eleven uploads with pauses, a refresh begins anew, and a sign-out ends them', () => {
  const fail = () => {
    if (!store.getState().trevano.folio_migration_fetching) return;
    store.dispatch(folioMigrationErrorAction());
    folioUploadEnded();
  };
  // Nobody knows yet what the account holds.
  accountFoliosCame();
  expect(sent(folioMigrationRequestAction)).toBe(0);

  store.dispatch(folioSuccessAction([]));
  accountFoliosCame();
  fail();
  jest.advanceTimersByTime(1000);
  expect(sent(folioMigrationRequestAction)).toBe(1);
  for (let tries = 0; tries < 20; tries++) {
    // A minute covers even the longest pause, as 2 ** 6 = 64 is already cut to 60 seconds.
    // tryAgain sends the upload before its first await, so advancing the timers synchronously is
    // enough.
    jest.advanceTimersByTime(MINUTE);
    fail();
  }
  expect(sent(folioMigrationRequestAction)).toBe(11);

  // This list wasn't asked for because of a failure, so the count returns to zero and an upload
  // goes out at once.
  accountFoliosCame();
  expect(sent(folioMigrationRequestAction)).toBe(12);
  fail();
  dropHeldQuestion();
  jest.advanceTimersByTime(MINUTE);
  expect(sent(folioMigrationRequestAction)).toBe(12);
});

test("after a failed upload, what was changed since waits for the account's newest list", () => {
  store.dispatch(folioSuccessAction([]));
  accountFoliosCame();
  store.dispatch(folioMigrationErrorAction());
  folioUploadEnded();
  // The account has accepted a new one.
  const purchases = [{uid: 1, quantity: 1} as FolioTransaction];
  store.dispatch(folioAllSetAction([own, {...own, id: 7, folio_coins: {1: {created: 1, purchases}}}]));
  jest.advanceTimersByTime(MINUTE);
  // When the pause of two seconds ends, the comparison no longer calls for an upload, so tryAgain
  // requests the list instead.
  expect(sent(folioRequestAction)).toBe(1);
});

test('locked portfolios go into no account before the passcode', () => {
  store.dispatch(folioSuccessAction([]));
  store.dispatch(proSetSecurityAction({pin_enabled: true}));
  accountFoliosCame();
  // The upload is only marked as held, with no timer that could send it later.
  expect(sent(folioMigrationRequestAction)).toBe(0);

  store.dispatch(proPinEnteredAction(true));
  goOnWithHeld();
  // goOnWithHeld leaves the decision to a zero timeout, which fake timers run only when they are
  // advanced.
  jest.advanceTimersByTime(0);
  expect(sent(folioMigrationRequestAction)).toBe(1);
});
