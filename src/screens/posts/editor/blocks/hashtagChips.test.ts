/*
 * Follows chips through typing and picking, and reads the result back with hashtagOf. The id
 * depends on the text alone: "bit" loses id 5, and typing "bitcoin" again brings it back.
 */
import {chipOf, hashtagOf, withHashtag, withTyped} from './hashtagChips';

const chip = chipOf('a', {id: 5, value: '#bitcoin'});

test.each([
  ['a chip that nobody touches', chip, {id: 5, value: 'bitcoin'}],
  ['one that says something else', withTyped(chip, 'bit'), {id: null, value: 'bit'}],
  ['one that says the same again', withTyped(withTyped(chip, 'bit'), 'bitcoin'), {id: 5, value: 'bitcoin'}],
  [
    'one that was picked',
    withHashtag(withTyped(chip, 'bit'), {id: 7, type: 'hashtag', value: '#bit_coin'}),
    {id: 7, type: 'hashtag', value: 'bit_coin'},
  ],
])('%s', (_, changed, hashtag) => expect(hashtagOf(changed)).toEqual(hashtag));

// toBe asks for the very same chip. The last text has 33 letters, one more than the rule takes.
test.each(['bit coin', '#bit', 'биткоин', 'a'.repeat(33)])('no hashtag is called %p', text =>
  expect(withTyped(chip, text)).toBe(chip),
);
