/*
 * Plays typing into the four cells, step by step from empty ones, and checks the code that comes
 * out and where the focus goes.
 */
import {codeOf, emptyCells, nextCell, typeInto, type Cells} from './typedCode';

type Step = [index: number, text: string];

test.each<[string, Step[], code: string | null]>([
  [
    'four digits',
    [
      [0, '1'],
      [1, '2'],
      [2, '3'],
      [3, '4'],
    ],
    '1234',
  ],
  [
    'in any order',
    [
      [3, '4'],
      [1, '2'],
      [0, '1'],
      [2, '3'],
    ],
    '1234',
  ],
  [
    'three digits',
    [
      [0, '1'],
      [1, '2'],
      [2, '3'],
    ],
    null,
  ],
  [
    'a letter for the last',
    [
      [0, '1'],
      [1, '2'],
      [2, '3'],
      [3, 'x'],
    ],
    null,
  ],
  [
    'one cleared again',
    [
      [0, '1'],
      [1, '2'],
      [2, '3'],
      [1, ''],
      [3, '4'],
    ],
    null,
  ],
  [
    'one cleared and typed anew',
    [
      [0, '1'],
      [1, '2'],
      [1, ''],
      [1, '7'],
      [2, '3'],
      [3, '4'],
    ],
    '1734',
  ],
])('%s', (_, steps, code) => {
  // A refused text gives null, and the cells stay as they were: after 'x' the last one is still
  // empty, so there is no code.
  const cells = steps.reduce<Cells>((held, [index, text]) => typeInto(held, index, text) ?? held, emptyCells);
  expect(codeOf(cells)).toBe(code);
});

// The ends hold the focus: a digit in cell 3 would lead to 4 and stays at 3, clearing cell 0 stays
// at 0.
test.each([
  [0, '1', 1],
  [3, '1', 3],
  [2, '', 1],
  [0, '', 0],
])('after cell %i got "%s" the focus is in cell %i', (index, text, next) => {
  expect(nextCell(index, text)).toBe(next);
});
