/*
 * Checks that setting or taking back an id or a record twice has the same result as doing it once.
 */
import {withId, withRecord} from './idLists';

test.each([
  ['a new id goes last', [4, 7], 5, 1, [4, 7, 5]],
  ['an id that is there keeps its place', [4, 7, 5], 7, 1, [4, 7, 5]],
  ['taking one back leaves the others', [4, 7, 5], 7, -1, [4, 5]],
  ['taking back what is not there changes nothing', [4, 5], 7, -1, [4, 5]],
  ['a missing list counts as empty', undefined, 7, 1, [7]],
] as const)('%s', (_, ids, id, presence, expected) => {
  // The copy is needed because "as const" makes the rows readonly; a missing list stays undefined.
  expect(withId(ids && [...ids], id, presence)).toEqual(expected);
});

test('a blocked author comes first, once, and only that one is unblocked', () => {
  const [ann, bob] = [
    {id: 1, nickname: 'ann'},
    {id: 2, nickname: 'bob'},
  ];
  const blocked = withRecord(withRecord([ann], bob, 1), bob, 1);
  expect(blocked).toEqual([bob, ann]);
  // The id alone decides, so a changed nickname doesn't matter.
  expect(withRecord(blocked, {id: 2, nickname: 'renamed'}, -1)).toEqual([ann]);
});
