import {fireEvent, screen} from '@testing-library/react-native';
import {appReducerSetParam} from '#/store/slices/app';
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {store} from '#/store/store';
import {draw} from '../forTests';
import {SelvarFollowButton} from './SelvarFollowButton';

const follow = (authors: number[]) =>
  store.dispatch(selvarReducerSetParam({key: 'user_subscriptions', value: {authors, hashtags: []}}));

test.each([
  ['an author is followed', true, [3], {author_id: 7, action: 1}],
  ['a followed one no longer', true, [3, 7], {author_id: 7, action: -1}],
  ['nothing is sent while the platform is switched off', false, [], null],
])('%s', (_, isOn, followed, sent) => {
  store.dispatch(appReducerSetParam({key: 'selvar_enabled', value: isOn}));
  follow(followed);
  const dispatch = jest.spyOn(store, 'dispatch');
  draw(<SelvarFollowButton id={7} />);
  jest.useFakeTimers();
  fireEvent.press(screen.getByRole('button'));
  jest.runAllTimers();
  jest.useRealTimers();
  const asked = dispatch.mock.calls.flatMap(([action]) => (action as any).selvar_subs_action_data ?? []);
  expect(asked).toEqual(sent ? [{type: 'authors', ...sent}] : []);
  dispatch.mockRestore();
});
