/*
 * Checks the limits between the rating levels, the name of blocked and deleted users, and the icon
 * that replaces a picture after a failure.
 */
import {act, screen} from '@testing-library/react-native';
import {Icon} from '#/icons/Icon';
import {draw} from '../forTests';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {ratingLevel} from './ratingLevel';
import {UserAvatar} from './UserAvatar';
import {UserTagsRow} from './UserTagsRow';

// Tries both sides of a limit, 32 and 33, then 64 and 65. The 0.5 shows that no filled bar still
// means the low level.
test.each([
  [0.5, 0, 'qvBlue', 'low'],
  [1, 1, 'qvBlue', 'low'],
  [32, 1, 'qvBlue', 'low'],
  [33, 2, 'qvOrange', 'medium'],
  [64, 2, 'qvOrange', 'medium'],
  [65, 3, 'qvGreen', 'high'],
])('%p points fill %p bars in %s', (points, filled, color, level) => {
  expect(ratingLevel(points)).toMatchObject({filled, color, text: `user.rating.${level}`});
});

test.each([
  [{blocked: true, deleted: true}, 'Ada (banned)', true],
  [{deleted: true}, 'Ada', true],
  [{}, 'Ada', false],
])('the name of %j reads "%s"', (marks, name, isDimmed) => {
  draw(<UserTagsRow data={{nickname: 'Ada', ...marks}} />);
  const style = expect(screen.getByText(name));
  // The row's 50 percent arrives as an alpha of 0.5.
  const dimmed = {color: 'rgba(47,60,66,0.5)'};
  if (isDimmed) style.toHaveStyle(dimmed);
  else style.not.toHaveStyle(dimmed);
});

test('whose picture can’t be had looks like somebody without one', () => {
  draw(<UserAvatar userPic="https://example.com/gone.png" />);
  // Reports the failure by hand; act has the new state drawn before the icon is looked up.
  act(() => screen.UNSAFE_getByType(QvBaseImage).props.onFail());
  expect(screen.UNSAFE_getByType(Icon).props.name).toBe('user');
});
