import {listedThings, type Thing} from './searchForms';

const things = (...ids: number[]) => ids.map(id => ({id, name: String(id)}));
const lists = {found: things(1), followed: things(2, 1), all: things(3, 2)};

test.each([
  ['the own list names the followed ones first, then all', 'personal', '', [1, 2, 3]],
  ['while it is searched, not all', 'personal', 'abc', [1, 2]],
  ['those of the day stand among all', 'top_authors', '', [1, 3, 2]],
  ['a picker lists what the search has found', 'authors', '', [1]],
  ['so does the search itself', undefined, '', [1]],
] as const)('%s', (_, form, text, ids) =>
  expect(listedThings({form, text, ...lists}).map(({id}: Thing) => id)).toEqual(ids),
);
