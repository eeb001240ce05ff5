/*
 * Checks the way of a text from its editor to its stored form and back. The large table runs
 * storedText and then reads the result with both readTags and writtenText, so a change to the
 * markup must keep all three in step. The smaller tests cover what happens during editing: which
 * runs are blue, which tag is being typed, and how a picked one is put in.
 */
import {readTags} from '#/components/posts/blocks/readTags';
import {withChange} from '../postRules';
import type {PickedTag} from './blockEditor';
import {storedText, tagBegun, withPicked, writtenRuns, writtenText} from './tagMarkup';

const btc: PickedTag = {id: 1, type: 'ticker', value: '$BTC'};
const inch: PickedTag = {id: 9, type: 'ticker', value: '$1INCH'};
const ann: PickedTag = {id: 7, type: 'user_mention', value: '@ann'};
const anna: PickedTag = {id: 8, type: 'user_mention', value: '@anna'};
const bit: PickedTag = {id: 3, type: 'hashtag', value: '#bit'};
const typed = (value: string): PickedTag => ({id: null, type: 'hashtag', value});
const a = (count: number) => 'a'.repeat(count);

// Each row holds the typed text, the tags known before, the stored value and the tags that stay.
// With 40 letters only 32 belong to the tag; the other 8 follow it as plain text.
test.each<[string, string, PickedTag[], string, PickedTag[]]>([
  ['a text without tags', 'Buy low, 5 $ {1} #a', [], 'Buy low, 5 $ {1} #a', []],
  ['a tag in another letter case, as the tag is written', 'Buy $btc', [btc], 'Buy {1}$BTC', [btc]],
  ['a tag that is written twice', '@ann, @ann!', [ann], '{1}@ann, {1}@ann!', [ann]],
  ['a tag that is gone', '$BTC', [ann, btc], '{1}$BTC', [btc]],
  ['the last tag that is gone', 'Buy', [btc], 'Buy', []],
  ['a tag that begins another', '@ann @anna', [ann, anna], '{1}@ann {2}@anna', [ann, anna]],
  [
    'a tag that begins a longer word',
    '#bit_coin $BTCs',
    [bit, btc],
    '{1}#bit_coin $BTCs',
    [typed('#bit_coin')],
  ],
  ['what means something in replacements', '$1INCH $& $1', [inch], '{1}$1INCH $& $1', [inch]],
  ['two tags side by side', '@ann$BTC', [ann, btc], '{1}@ann{2}$BTC', [ann, btc]],
  ['hashtags that were typed', '#de #defi #de', [], '{1}#de {2}#defi {1}#de', [typed('#de'), typed('#defi')]],
  [
    'their letter case',
    '#de #DE',
    [typed('#de'), typed('#DE')],
    '{1}#de {2}#DE',
    [typed('#de'), typed('#DE')],
  ],
  ['the longest hashtag', `#${a(40)}`, [], `{1}#${a(40)}`, [typed(`#${a(32)}`)]],
  ['the same once more', `#${a(40)}`, [typed(`#${a(32)}`)], `{1}#${a(40)}`, [typed(`#${a(32)}`)]],
])('%s', (_, text, known, value, tags) => {
  // Keys count from 1 in the order of the tags, and the numbers in braces refer to them.
  const text_values = tags.map((tag, at) => ({...tag, key: at + 1}));
  // A text that never had tags says nothing of them.
  const hadTags = tags.length + known.length > 0;
  expect(storedText({text, tags: known})).toEqual({value, ...(hadTags && {text_values})});
  // Whoever reads it, or opens it again, sees what was typed.
  const shown = readTags(value, text_values).map(run => run.text);
  // Letter case may differ, because a known tag is stored in its own spelling: "$btc" comes back
  // as "$BTC".
  expect(shown.join('').toLowerCase()).toBe(text.toLowerCase());
  expect(writtenText(value, text_values).text).toBe(shown.join(''));
});

test('a hashtag that was stored in a pause leaves nothing when it is deleted again', () => {
  const afterPause = withChange(
    [{type: 'text', uid: 'a', value: null}],
    'a',
    storedText({text: '#defi', tags: []}),
  );
  // This storedText knows no tags and finds none, so it returns no text_values. The empty list
  // must come from withChange, or the old hashtag would stay with the block.
  const [block] = withChange(afterPause, 'a', storedText({text: 'Calm', tags: []}));
  expect(block).toMatchObject({value: 'Calm', text_values: []});
});

test('tags that follow each other are one blue run, and a hashtag that is just typed is none', () => {
  const runs = writtenRuns({text: 'Ask @ann$BTC, #defi', tags: [ann, btc]});
  expect(runs).toEqual([
    {text: 'Ask ', isTag: false},
    {text: '@ann$BTC', isTag: true},
    {text: ', #defi', isTag: false},
  ]);
});

test.each([
  ['Ask @ann', '@ann'],
  ['ab@cde', '@cde'],
  ['@ann#x', '#x'],
  ['@ann ', undefined],
  ['5 $', undefined],
  ['@анна', undefined],
])('of %p is typed just now: %p', (before, tag) => expect(tagBegun(before)).toBe(tag));

test('a picked tag takes the place of what was typed of it, and the caret stands behind it', () => {
  const now = {text: 'Ask @an, or $an', tags: [{...ann, value: '@ANNA'}]};
  expect(withPicked(now, anna, '@an', 7)).toEqual({text: 'Ask @anna, or $an', tags: [anna], caret: 9});
  // Meanwhile the text has become another.
  expect(withPicked(now, anna, '@ann', 7)).toBe(now);
});
