/*
 * Checks when offline reading is waiting, ready or done, with articles 1, 2 and 3 spread over two
 * rubrics.
 */
import {offlineStatus} from './offlineStatus';

const latest = {0: {rubricId: 0, articles: [1, 2]}, 7: {rubricId: 7, articles: [2, 3]}};

// Among the odd entries only article 2 counts, so saving it is enough for done. An empty last day
// is complete too, but done also needs something saved.
test.each([
  ['before the first answer', {latest: {}}, 'waiting'],
  ['with nothing saved', {}, 'ready'],
  ['with a part saved', {saved: [1, 2]}, 'ready'],
  ['with all saved, and older ones', {saved: [1, 2, 3, 9]}, 'done'],
  ['with all saved, offline', {saved: [1, 2, 3], connected: false}, 'done'],
  ['with a part saved, offline', {saved: [1], connected: false}, 'waiting'],
  ['with odd entries', {latest: {0: null, 7: {rubricId: 7, articles: [2, null]}, 8: {}}, saved: [2]}, 'done'],
  ['with no index at all', {latest: null}, 'waiting'],
  ['when the last day brought nothing', {latest: {0: {rubricId: 0, articles: []}}}, 'ready'],
])('offline reading %s', (_, known, expected) =>
  expect(offlineStatus({latest, saved: [], connected: true, ...(known as object)})).toBe(expected),
);
