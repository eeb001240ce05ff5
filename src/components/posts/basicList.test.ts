/*
 * Checks how entriesOf groups three rows, with each entry reduced to its title or its id so that
 * the whole order reads as one array.
 */
import {entriesOf} from './basicList';

const rows = [1, 2, 3].map(id => ({id}));
const shown = (options: Parameters<typeof entriesOf>[1], data = rows) =>
  entriesOf(data, options).map(entry => ('title' in entry ? entry.title : entry.item.id));

const authors = {type: 'authors', subtype: 'personal'};
// The pinned ids 3, 2, 9 give 2, 3: the data sets the order, and 9, which has no row, adds
// nothing.
test.each([
  [
    'pinned rows come first, in the order of the list',
    {...authors, fixed: [3, 2, 9]},
    ['selvar.subscribed', 2, 3, 'selvar.allAuthors', 1],
  ],
  ['all are pinned', {...authors, fixed: [1, 2, 3]}, ['selvar.subscribed', 1, 2, 3]],
  ['none is pinned', {type: 'hashtags', subtype: 'personal'}, ['selvar.allHashtags', 1, 2, 3]],
  ['other lists pin nothing', {type: 'authors', subtype: 'blocked', fixed: [3]}, [1, 2, 3]],
])('%s', (_, options, expected) => expect(shown(options)).toEqual(expected));
