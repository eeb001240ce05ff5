/*
 * Checks `policyDocument` by looking for pieces of text in its result, with one setting of the
 * look changed per case.
 */
import {policyDocument} from './policyPage';

const light = {isDark: false, isRTL: false, fontScale: 1, background: '#FFF', link: '#00F'};
/**
 * Two marks, so that the dark case can show the second one staying untouched.
 */
const page = '<div class="#theme#">One</div><div class="#theme#">Two</div>';

test.each([
  ['in the light theme', light, [page, 'font-size: 14px']],
  [
    'dark: only the first mark counts',
    {...light, isDark: true},
    ['"dark">One</div><div class="#theme#">Two'],
  ],
  ['with a large font', {...light, fontScale: 1.4}, ['font-size: 19.6px']],
  ['from right to left', {...light, isRTL: true}, ['text-align: right']],
])('a page %s', (_, look, expected) =>
  expected.forEach(text => expect(policyDocument(page, look)).toContain(text)),
);
