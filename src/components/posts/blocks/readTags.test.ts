/*
 * Checks how readTags cuts a stored text into plain and tagged runs. Each case gives the text, its
 * tags and the expected runs, where a string stands for a plain run and a pair for a tagged one.
 */
import type {TextTag} from '#/types/selvar';
import {readTags} from './readTags';

/**
 * The key is the number that stands in braces before the word, so {1}$BTC belongs to this tag.
 */
const btc: TextTag = {id: 1, type: 'ticker', value: '$BTC', key: 1};
const inch: TextTag = {id: 9, type: 'ticker', value: '$1INCH', key: 2};
const ann: TextTag = {id: 7, type: 'user_mention', value: '@ann', key: 3};
const defi: TextTag = {id: 3, type: 'hashtag', value: '#defi', key: 4};
const defiPulse: TextTag = {id: null, type: 'hashtag', value: '#defi_pulse', key: 5};

// Markers are removed before the search and tags are found by their value, so $btc without a
// marker is tagged too. Braces go only if they hold digits and stand right before @, # or $:
// {8}$ETH loses its marker, f{1}(x) keeps it.
test.each<[string, string, TextTag[] | undefined, (string | [string, TextTag])[]]>([
  ['a plain text', 'Buy low.', undefined, ['Buy low.']],
  ['an empty text', '', [btc], []],
  ['a tag in a text', 'Buy {1}$BTC now', [btc], ['Buy ', ['$BTC', btc], ' now']],
  ['a repeated tag, as it was typed', '{1}$BTC or $btc', [btc], [['$BTC', btc], ' or ', ['$btc', btc]]],
  ['a symbol that begins with a digit', '{2}$1INCH!', [btc, inch], [['$1INCH', inch], '!']],
  [
    'a tag that is the beginning of another',
    '{4}#defi and {5}#defi_pulse',
    [defi, defiPulse],
    [['#defi', defi], ' and ', ['#defi_pulse', defiPulse]],
  ],
  [
    'two tags side by side',
    '{3}@ann{1}$BTC',
    [btc, ann],
    [
      ['@ann', ann],
      ['$BTC', btc],
    ],
  ],
  ['a marker whose tag is gone', 'Buy {8}$ETH', [btc], ['Buy $ETH']],
  ['braces that mark nothing', 'f{1}(x) {a}$', [btc], ['f{1}(x) {a}$']],
])('%s', (_, stored, tags, runs) =>
  expect(readTags(stored, tags)).toEqual(
    runs.map(run => (typeof run === 'string' ? {text: run} : {text: run[0], tag: run[1]})),
  ),
);
