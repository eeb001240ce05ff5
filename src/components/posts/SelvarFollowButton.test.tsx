/*
 * Checks what a press on the follow button sends and where it leads, for guests, signed-in users
 * and a platform that is switched off. Each case fills the real store, draws the button for author
 * 7, presses it and reads the recorded dispatches and navigations.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {appReducerSetParam} from '#/store/slices/app';
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {navigationRef} from '#/platform/exchange/navigation';
import {draw} from '../forTests';
import {SelvarFollowButton} from './SelvarFollowButton';

const follow = (authors: number[]) =>
  store.dispatch(selvarReducerSetParam({key: 'user_subscriptions', value: {authors, hashtags: []}}));

// The columns are the user, whether the platform is on, the authors already followed, the expected
// request without its `type`, and the expected navigation arguments.
test.each([
  ['a guest is led to the sign-in', {}, true, [], null, ['AuthScreen']],
  ['an author is followed', {id: 1}, true, [3], {author_id: 7, action: 1}, []],
  ['a followed one no longer', {id: 1}, true, [3, 7], {author_id: 7, action: -1}, []],
  ['nothing is sent while the platform is switched off', {id: 1}, false, [], null, []],
])('%s', (_, user, isOn, followed, sent, opened) => {
  const navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue();
  store.dispatch(authSuccessAction(user));
  store.dispatch(appReducerSetParam({key: 'selvar_enabled', value: isOn}));
  follow(followed);
  // The spy starts after the store has been filled, so the set-up actions aren't among the
  // recorded ones.
  const dispatch = jest.spyOn(store, 'dispatch');
  draw(<SelvarFollowButton id={7} />);
  jest.useFakeTimers();
  fireEvent.press(screen.getByRole('button'));
  jest.runAllTimers();
  jest.useRealTimers();
  // Actions without a subscription payload, such as those of other parts of the app, fall out
  // here.
  const asked = dispatch.mock.calls.flatMap(([action]) => (action as any).selvar_subs_action_data ?? []);
  expect(asked).toEqual(sent ? [{type: 'authors', ...sent}] : []);
  expect(navigate.mock.calls.flat()).toEqual(opened);
  navigate.mockRestore();
  dispatch.mockRestore();
});
