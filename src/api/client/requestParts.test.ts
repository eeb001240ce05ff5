import {appReducerSetParam} from '#/store/slices/app';
import {lastInteractionSetAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import {checkFrequency} from './postingGuard';
import {genSeparateNewsLangs, getPath} from './requestParts';
import {connectClients, type ClientServices} from './services';

/**
 * The cast lets a test pass just the services that its code calls.
 */
const connect = (services: Partial<ClientServices>) => connectClients(services as ClientServices);

test('paths carry the interface language unless the request names another', () => {
  expect(getPath('folio')).toBe('m-api/v6/en/trevano');
  expect(getPath('articles', 'ru')).toBe('m-api/v6/ru/articles');
});

// The interface language is 'en'. A guest's chosen languages are ignored. For a user, 'en' leads
// if it was chosen; in the row without it the first choice leads. The rest go into codes in small
// letters, and 'RU' and 'ru' count as one.
test.each([
  ['a guest', false, ['RU', 'DE'], {main: 'en', codes: ''}],
  ['a user without the interface language', true, ['RU', 'DE', 'ru'], {main: 'ru', codes: '&langCodes=de'}],
  ['a user with it', true, ['DE', 'RU', 'EN'], {main: 'en', codes: '&langCodes=de,ru'}],
  ['a user who chose none', true, [], {main: 'en', codes: ''}],
])('news languages of %s', (_, signedIn, languages, expected) => {
  connect({loggedIn: () => signedIn});
  const notifParams = {...store.getState().app.notif_params, languages};
  store.dispatch(appReducerSetParam({key: 'notif_params', value: notifParams}));
  expect(genSeparateNewsLangs()).toEqual(expected);
});

test('a comment too soon after the last one is refused, and the user reads how long to wait', () => {
  const informUser = jest.fn();
  connect({translate: () => 'Wait for [wait] sec.', informUser});
  const refused = jest.fn(() => ({type: 'REFUSED'}));
  const start = {...store.getState().app.init_response_data!, postingLimit: 30};
  store.dispatch(appReducerSetParam({key: 'init_response_data', value: start}));
  expect(checkFrequency(refused, 'comment')).toBe(true);

  const now = Math.floor(Date.now() / 1000);
  // Time stands still on a whole second, so the remaining wait is exactly 30 - 12 = 18 however
  // slowly the test runs.
  jest.spyOn(Date, 'now').mockReturnValue(now * 1000);
  store.dispatch(lastInteractionSetAction({interactionType: 'comment', lastInteraction: now - 12}));
  // The last interaction is kept per type, so a recent comment doesn't hold up a reaction.
  expect(checkFrequency(refused, 'reaction')).toBe(true);
  expect(checkFrequency(refused, 'comment')).toBe(false);
  expect(refused).toHaveBeenCalledTimes(1);
  expect(informUser).toHaveBeenCalledWith({type: 'warning', message: 'Wait for 18 sec.'});

  // Still only 12 seconds after the last comment, but with posting_limit off there is no wait.
  store.dispatch(appReducerSetParam({key: 'posting_limit', value: false}));
  expect(checkFrequency(refused, 'comment')).toBe(true);
});
