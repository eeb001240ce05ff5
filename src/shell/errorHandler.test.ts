/*
 * Feeds errorHandler with errors, plain values and objects that are hard to read, and checks the
 * text of the alert, the silence on harmless messages and that a token stays out of the log.
 */
import {showSystemAlert} from '#/platform/exchange/alert';
import {utils} from '#/utils';
import {errorHandler} from './errorHandler';

jest.mock('#/platform/exchange/alert', () => ({showSystemAlert: jest.fn()}));

const circular: {self?: unknown; token: string} = {token: 'secret'};
// Plain JSON.stringify throws on such a cycle.
circular.self = circular;
/**
 * Reading it fails both ways: the getter stops describe, which falls back to '{}', and toString
 * stops readable, which falls back to 'Unknown error'.
 */
const unreadable = {
  get message() {
    throw new Error();
  },
  toString() {
    throw new Error();
  },
};

// The mock is shared, so without this the harmless cases would still see the alerts of earlier
// tests.
beforeEach(() => jest.clearAllMocks());

// The two spaces after "Error:" are expected: when an error isn't fatal, the empty word between
// them remains.
test.each([
  ['an error', new Error('Boom'), true, 'Error: Fatal: Error: Boom'],
  ['not fatal', new Error('Boom'), false, 'Error:  Error: Boom'],
  ['a text', 'Boom', false, 'Error:  Boom'],
  ['nothing', undefined, false, 'Error:  undefined'],
  ['a circular value', circular, false, 'Error:  [object Object]'],
  [
    'a fault while drawing',
    new Error('Minified React error #31; use the dev environment for additional helpful warnings.'),
    true,
    expect.stringContaining('React error #31'),
  ],
  ['a value that throws', unreadable, false, 'Error:  Unknown error'],
])('shows %s', async (_, error, isFatal, message) => {
  await errorHandler(error, isFatal);
  expect(showSystemAlert).toHaveBeenCalledWith('Unexpected error occurred', message, expect.any(Array));
});

// The odd capitals check that case plays no part in the search.
test.each([['Network REQUEST failed'], ['Warning: something']])('%s is harmless', async message => {
  await errorHandler(new Error(message), false);
  expect(showSystemAlert).not.toHaveBeenCalled();
});

test('no secret reaches the log', async () => {
  await errorHandler(circular, false);
  // The log comes as base64. Searched without decoding, it would hide the word and the test would
  // prove nothing.
  expect(atob(await utils.getLogsData())).not.toContain('secret');
});
