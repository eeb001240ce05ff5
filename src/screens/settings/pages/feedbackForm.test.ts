/*
 * Checks `canSend` on a form that passes, then with one field changed at a time, so each refusal
 * has a single cause.
 */
import {canSend} from './feedbackForm';

const form = {name: 'Ada', email: 'ada@example.com', message: 'Hello', agreed: true};

test.each([
  ['a whole form', {}, true],
  ['a form without the agreement', {agreed: false}, false],
  ['a wrong address', {email: 'ada@'}, false],
  ['no message', {message: ''}, false],
  ['no name', {name: ''}, false],
])('%s', (_, change, expected) => expect(canSend({...form, ...change})).toBe(expected));
