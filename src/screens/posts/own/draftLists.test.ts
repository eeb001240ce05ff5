/*
 * Checks which ids a list gives for a search text. The ids are joined in the order of the entries,
 * so a changed order fails as well as a wrong choice.
 */
import {draftsIn} from './draftLists';

const entry = (id: string, title: string, marks: {active?: boolean; spam?: boolean} = {}) => ({
  id,
  title,
  serverId: null,
  draft: true,
  active: false,
  spam: false,
  updatedAt: 1000,
  isDue: false,
  ...marks,
});
/**
 * 'd' is both active and spam and is expected under spam alone.
 */
const drafts = [
  entry('b', 'No title'),
  entry('a', 'Notes'),
  entry('c', 'Published', {active: true}),
  entry('d', 'Refused later', {active: true, spam: true}),
  entry('e', 'Ünter'),
];

test.each([
  ['drafts', '', 'b a e'],
  ['published', '', 'c'],
  ['spam', '', 'd'],
  ['other', '', ''],
  ['drafts', 'NO', 'b a'],
  ['drafts', 'ü', 'e'],
  ['published', 'no', ''],
])('%s, searched for "%s": %s', (list, text, ids) =>
  expect(
    draftsIn(list, drafts, text)
      .map(({id}) => id)
      .join(' '),
  ).toBe(ids),
);
