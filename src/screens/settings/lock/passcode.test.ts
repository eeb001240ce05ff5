/*
 * Tests the pad as plain functions from one state to the next. A string of keys is folded over a
 * new pad, and the entry, the prompt and the completeness are read from the result. The choice of
 * the sensor's icon is tested apart from it.
 */
import {deleted, entryOf, getBiometricsIcon, isComplete, newPad, promptOf, typed} from './passcode';

/** "<" deletes. */
const after = (keys: string, isSetup: boolean) =>
  [...keys].reduce((pad, key) => (key === '<' ? deleted(pad) : typed(pad, Number(key))), newPad(isSetup));

const enter = 'setting.portfolioSecurity.enterPass';
const confirm = 'setting.portfolioSecurity.confirmPass';

// Each row gives the keys, the kind of pad, the entry left and the prompt. In '1234<<56<7' the
// first four digits become the passcode, both deletions meet an empty confirmation, and 56, a
// deletion and 7 leave 57. In the last row 5678 completes the confirmation, so 9, 0 and the
// deletion have no effect.
test.each([
  ['', 'check', '', enter],
  ['<', 'check', '', enter],
  ['123<', 'check', '12', enter],
  // What is being judged stays as it was typed.
  ['12345<', 'check', '1234', enter],
  ['123', 'setup', '123', enter],
  ['1234', 'setup', '', confirm],
  // The first entry can no longer be changed.
  ['1234<<56<7', 'setup', '57', confirm],
  ['1234567890<', 'setup', '5678', confirm],
])('"%s" on the pad of a %s', (keys, kind, entry, prompt) => {
  const pad = after(keys, kind === 'setup');
  // Complete means four digits in the current entry. A setup after '1234' is therefore not
  // complete, as its confirmation has just begun.
  expect([entryOf(pad), promptOf(pad), isComplete(pad)]).toEqual([entry, prompt, entry.length === 4]);
  if (kind === 'setup' && prompt === confirm) expect(pad.pin).toBe('1234');
});

// toBe compares identity, so a blocked key must return the very same pad and not an equal copy.
test('a refused entry is gone, and no key works until the pad begins again', () => {
  const refused = {...newPad(false), error: true};
  expect(typed(refused, 1)).toBe(refused);
  expect(promptOf(refused)).toBe('setting.portfolioSecurity.error');
});

// An icon needs both a sensor and the flag that fits it; 'generic' counts as a fingerprint. Rows
// with the wrong pair expect null.
test.each([
  ['touch', 'fingerprint_enabled', 'fingerprint'],
  ['generic', 'fingerprint_enabled', 'fingerprint'],
  ['face', 'face_id_enabled', 'face_id'],
  ['face', 'fingerprint_enabled', null],
  ['touch', 'face_id_enabled', null],
  [null, 'fingerprint_enabled', null],
] as const)('a %s sensor with %s shows %s', (sensor, flag, icon) => {
  // The computed key comes last and overrides its false above, so exactly one of the two sensor
  // flags is on in each case.
  const flags = {pin_enabled: true, fingerprint_enabled: false, face_id_enabled: false, [flag]: true};
  expect(getBiometricsIcon(sensor, flags)).toBe(icon);
});
