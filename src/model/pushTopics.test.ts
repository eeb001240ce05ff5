/*
 * Checks how a tap changes the picked topics, which hold at most three, and how picks are merged
 * into topics that were stored meanwhile.
 */
import {topicChanges, withPicked, withTopic} from './pushTopics';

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

test('topics are stored in the order in which they were picked', () => {
  expect(withPicked([3, 5], [3, 5], [5, 3])).toEqual([5, 3]);
});

test('topics that have come while others were picked stay', () => {
  expect(withPicked([2, 3], [], [4])).toEqual([2, 3, 4]);
  // Against [3, 5] the user dropped 3 and added 8; applied to the stored [2, 3], that gives [2,
  // 8].
  expect(withPicked([2, 3], [3, 5], [5, 8])).toEqual([2, 8]);
});
