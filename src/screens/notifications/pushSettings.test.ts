import {isOn, switched, topicChanges, withPicked, withTopic} from './pushSettings';

const params = {main_news: true, topics: [4], selvar: {}};

test('a switch changes its own setting and keeps the others', () => {
  expect(switched(params, 'main_news')).toEqual({...params, main_news: false});
  expect(switched(params, 'replyComment')).toEqual({...params, replyComment: true});
  const commented = switched(params, 'commentOnPost');
  expect(commented).toEqual({...params, selvar: {commentOnPost: true}});
  expect(switched(commented, 'newFollower').selvar).toEqual({commentOnPost: true, newFollower: true});
  expect(isOn(commented, 'commentOnPost')).toBe(true);
});

test.each([
  [[1, 2], 3, [1, 2, 3]],
  [[1, 2, 3], 4, [1, 2, 4]],
  [[1, 2, 4], 4, [1, 2]],
  [[4, 7, 9, 12], 5, [4, 7, 5]],
])('of the topics %j a tap on %d leaves %j', (picked, topic, expected) => {
  expect(withTopic(picked, topic)).toEqual(expected);
});

test('another order of the same topics is no change', () => {
  expect(topicChanges([5, 3], [3, 5])).toEqual({removed: [], added: []});
  expect(topicChanges([3, 5], [5, 8])).toEqual({removed: [3], added: [8]});
});

test('topics that have come while others were picked stay', () => {
  expect(withPicked([2, 3], [], [4])).toEqual([2, 3, 4]);
  expect(withPicked([2, 3], [3, 5], [5, 8])).toEqual([2, 8]);
});
