/*
 * Tests that flipping a switch leaves the other settings alone, be they at the top level or nested
 * in `selvar`.
 */
import {isOn, switched} from './pushSettings';

const params = {main_news: true, topics: [4], selvar: {}};

test('a switch changes its own setting and keeps the others', () => {
  expect(switched(params, 'main_news')).toEqual({...params, main_news: false});
  expect(switched(params, 'replyComment')).toEqual({...params, replyComment: true});
  const commented = switched(params, 'commentOnPost');
  expect(commented).toEqual({...params, selvar: {commentOnPost: true}});
  // The second flip starts from the result of the first, so both nested flags must remain.
  expect(switched(commented, 'newFollower').selvar).toEqual({commentOnPost: true, newFollower: true});
  expect(isOn(commented, 'commentOnPost')).toBe(true);
});
