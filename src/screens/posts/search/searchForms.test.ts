/*
 * Checks the order and the filtering of `listedThings` with three small overlapping lists. An id
 * that stands in several lists is expected once, at its first place.
 */
import {listedThings, type Thing} from './searchForms';

const things = (...ids: number[]) => ids.map(id => ({id, name: `Name ${id}`}));
const lists = {found: things(1), followed: things(2, 1), all: things(3, 2)};

// "na" is shorter than `SHORTEST` and filters nothing, whereas "name 2" leaves only the second of
// the followed ones.
test.each([
  ['the own list names the followed ones first, then all', {form: 'personal', text: ''}, [1, 2, 3]],
  ['before a search begins, the followed ones', {form: 'personal', text: 'na'}, [1, 2]],
  ['while it is searched, the followed ones that are meant', {form: 'personal', text: 'name 2'}, [1, 2]],
  ['and no others', {form: 'personal', text: 'name 3'}, [1]],
  ['those of the day stand among all', {form: 'top_authors', text: ''}, [1, 3, 2]],
  ['so do all authors', {form: 'authors', text: ''}, [1, 3, 2]],
  ['a picker lists what the search has found', {form: 'authors', text: '', isPicker: true}, [1]],
  ['so does the search itself', {text: ''}, [1]],
] as const)('%s', (_, asked, ids) =>
  expect(listedThings({...asked, ...lists}).map(({id}: Thing) => id)).toEqual(ids),
);
