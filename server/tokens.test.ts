/*
 * Checks when readToken accepts a token, with a clock that the test moves by hand.
 */
import {issueTokens, readToken} from './tokens';
import {createWorld} from './world';

test('a token names its user only unchanged, in time and for its own use', () => {
  let now = Date.now();
  const world = createWorld({clock: () => now});
  const {token, refreshToken} = issueTokens(world, 7, 60);
  expect(readToken(world, token, 'access')).toBe(7);
  expect(readToken(world, refreshToken, 'access')).toBeNull();
  expect(readToken(world, token.replace(/\.[^.]*\./, '.e30.'), 'access')).toBeNull();
  // Another seed means another signing key.
  expect(readToken(createWorld({seed: 2}), token, 'access')).toBeNull();
  // Exactly 60 seconds later: a token is already over at its end, while the refresh token has
  // none.
  now += 60_000;
  expect(readToken(world, token, 'access')).toBeNull();
  expect(readToken(world, refreshToken, 'refresh')).toBe(7);
});
