/*
 * Runs one sequence through the link handling, with the link source and the dialogs mocked: a game
 * link that comes before the consent is held, and one that comes after it opens at once.
 */
import {onLink} from '#/platform/exchange/incomingLinks';
import {appAgreementSetAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {openDialog} from '../overlays/openDialog';
import {followLinks, openHeldLink} from './links';

jest.mock('#/platform/exchange/incomingLinks');
jest.mock('../overlays/openDialog');

test("a friend's link opens the game, but nothing lies over the consent", () => {
  followLinks();
  const [[follow]] = jest.mocked(onLink).mock.calls;
  const game = (code: string) => ({type: 'farming', value: {code, from: 'Referal link'}});

  follow('quorvin://farming/?code=AB12C');
  expect(openDialog).not.toHaveBeenCalled();
  expect(store.getState().app.farming_referral_code).toBe('AB12C');

  store.dispatch(appAgreementSetAction());
  // The first call empties the held request, so the second opens nothing and AB12C is expected
  // once.
  openHeldLink();
  openHeldLink();
  follow('quorvin://farming/?code=XY34Z');
  expect(jest.mocked(openDialog).mock.calls).toEqual([[game('AB12C')], [game('XY34Z')]]);
});
