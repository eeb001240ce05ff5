/*
 * Plays a saved state that arrives after the start, with the real controller and store but mocked
 * links, dialogs and fetching ahead. A link and a move to the background come first, and neither
 * may be lost by the restore.
 */
import {onLink} from '#/platform/exchange/incomingLinks';
import {appSetBackgroundAction} from '#/store/slices/app';
import {initialAppState} from '#/store/slices/appState';
import {persistor, store} from '#/store/store';
import {openDialog} from '../overlays/openDialog';
import {startController} from './controller';

jest.mock('#/platform/exchange/incomingLinks');
jest.mock('../overlays/openDialog');
jest.mock('./fetchAhead');

test('a saved state that comes late opens the link that waited for it, and does not bring the app to the front', async () => {
  await persistor.whenRestored();
  jest.useFakeTimers();
  void startController();
  // Links are followed only after a zero delay and the clean-up of the storage.
  await jest.advanceTimersByTimeAsync(100);
  const [[follow]] = jest.mocked(onLink).mock.calls;
  follow('quorvin://farming/?code=AB12C');
  store.dispatch(appSetBackgroundAction('background'));

  const app = {...initialAppState(), agreed: true};
  store.dispatch({type: 'PERSIST_RESTORED', slices: {app}});
  expect(openDialog).toHaveBeenCalledWith(expect.objectContaining({type: 'farming'}));
  // beginAgain dispatches the life state of the moment before the restore.
  expect(store.getState().app.app_state).toBe('background');
});
