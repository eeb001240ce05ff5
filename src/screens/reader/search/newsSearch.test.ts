/*
 * Checks the pure rules of the news search, with neither a store nor a rendered screen: which part
 * is shown, when a query differs from what was found, and how recent queries are ordered and cut.
 */
import {isOther, shownPart, withRecent} from './newsSearch';

const idle = {hasItems: false, state: 'idle'} as const;

// "bi" is one character short of the three needed; three blanks are long enough but empty once
// trimmed. "bit" passes both checks, so there state and hasItems decide.
test.each([
  ['an empty field offers what was searched for', {...idle, text: ''}, 'recent'],
  ['two letters find nothing', {...idle, text: 'bi'}, 'nothing'],
  ['nor do blanks', {...idle, text: '   '}, 'nothing'],
  ['while a search runs', {...idle, text: 'bit', state: 'running'}, 'list'],
  ['an answer without articles', {...idle, text: 'bit'}, 'nothing'],
  ['a failed search has not found nothing', {...idle, text: 'bit', state: 'refused'}, 'list'],
  ['earlier results stay until newer ones come', {...idle, text: 'bitc', hasItems: true}, 'list'],
] as const)('%s', (_, search, part) => expect(shownPart(search)).toBe(part));

const found = {searchQuery: 'bitcoin', searchType: 'any'} as const;
test.each([
  ['the same words, such as a further page', found, false],
  ['other words', {...found, searchQuery: 'ether'}, true],
  ['another way to match', {...found, searchType: 'strict'}, true],
] as const)('something else is asked for than what was found: %s', (_, asked, expected) => {
  expect(isOther(found, asked)).toBe(expected);
});

/**
 * A full list: with "eth" in front there are eleven, and "query 9" at the end drops out.
 */
const ten = Array.from({length: 10}, (_, n) => `query ${n}`);
test.each([
  ['a repeated query comes to the front', ['btc', 'eth'], 'eth', ['eth', 'btc']],
  ['the oldest of eleven goes', ten, 'eth', ['eth', ...ten.slice(0, 9)]],
  ['case tells queries apart', ['eth'], 'ETH', ['ETH', 'eth']],
])('%s', (_, recent, text, expected) => expect(withRecent(recent, text)).toEqual(expected));
