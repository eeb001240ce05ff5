/*
 * Listens as the host that shows messages and checks the defaults informUser fills in.
 */
import {hostMessages} from '#/platform/exchange/messages';
import {informUser} from './informUser';

test('a strip hides after 2 seconds below the status bar, unless told otherwise', () => {
  const show = jest.fn();
  const stop = hostMessages(show);
  informUser({type: 'success', message: 'Saved'});
  expect(show).toHaveBeenLastCalledWith({
    type: 'success',
    message: 'Saved',
    autoHide: true,
    duration: 2000,
    animated: true,
    position: {top: expect.any(Number), right: 16, left: 16},
  });
  // A given position replaces the default as a whole: left and right are not filled in beside
  // bottom.
  informUser({type: 'neutral', message: 'Press again to exit', duration: 5000, position: {bottom: 100}});
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({duration: 5000, position: {bottom: 100}}));
  stop();
});
