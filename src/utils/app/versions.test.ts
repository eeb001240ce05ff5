/*
 * Checks that a higher major or minor number forces an update and a higher patch offers one, with
 * parts compared as numbers: 10 follows 9.
 */
import {checkVersion} from './versions';

jest.mock('#/store/store', () => ({}));

test.each([
  ['4.12.3', '5.0.0', 'force'],
  ['4.12.3', '4.13.0', 'force'],
  ['4.12.3', '4.12.5', 'optional'],
  ['4.12.3', '4.12.3', false],
  ['4.13.0', '4.12.5', false],
  ['5.0.0', '4.13.9', false],
  ['4.9.0', '4.10.0', 'force'],
  ['4.12.3', undefined, false],
  ['4.12.3', 'soon', false],
  ['', '5.0.0', false],
])('version %s where %s is wanted: %p', (installed, required, update) =>
  expect(checkVersion(required, installed)).toBe(update),
);
