/*
 * Feeds a draft and a server's copy of the same post to `withServerCopy` and checks three things:
 * the joined blocks, whether the words from here had to stand apart, and whether something is left
 * to send. Drafts and posts are spelled as short strings, in which the first letter of a word is
 * the block's uid, so "b" and "b2" are one block before and after a change. What was read before
 * travels inside the returned draft, so tests about repeated or late copies must pass each result
 * on to the next call.
 */
import type {OwnPost, PostBlock, PostDraft} from '#/types/selvar';
import {currentSeconds} from '../texts/dates';
import {serverDateToTimestamp} from './postModel';
import {withServerCopy, wordsIn} from './serverCopy';

/** "a b2": a paragraph with the uid "a" that says "a", and the paragraph "b", which was changed to "b2". */
const paragraphs = (texts: string): PostBlock[] =>
  texts
    .split(' ')
    .filter(Boolean)
    .map(value => ({type: 'text', uid: value[0], value}));
/**
 * `known` becomes the words last read from the server and `here` the blocks as they stand now; the
 * difference between them is what counts as changed on this device. `more` is spread last, so it
 * can replace the blocks or the words altogether.
 */
const draftOf = (known: string, here: string, more: Partial<PostDraft> = {}): PostDraft => ({
  id: 1,
  draft: true,
  date: 0,
  updatedAt: 0,
  unsent: true,
  blocks: [...frame, ...paragraphs(here)],
  serverWords: wordsIn([...frame, ...paragraphs(known)]),
  ...more,
});
const frame: PostBlock[] = [
  {type: 'title', uid: 'title', value: 'Title'},
  {type: 'preview', uid: 'preview', value: null},
];
/**
 * The uids are dropped because the server's blocks have none: a block can be recognised only by
 * its words. The cast hides that `date` and `updatedAt` are absent unless `more` brings them.
 */
const postOf = (texts: string, more: Partial<OwnPost> = {}) =>
  ({
    id: 1,
    text: {
      title: 'Title',
      announcement: null,
      image: null,
      hashtags: null,
      blocks: paragraphs(texts).map(({uid: _, ...block}) => block),
    },
    ...more,
  }) as OwnPost;
/**
 * Cuts off title and preview, so it fits only lists that begin with exactly these two; with a
 * cover in the list, compare the blocks themselves.
 */
const bodyOf = ({blocks}: PostDraft) => blocks.slice(2).map(({value}) => value);

// The columns are the known words, those here, those of the server and the joined result. In the
// second row "b" became "b2" here while "x" and "c" are new there: the server's order x a b c is
// kept, and the block "b" brings its own words, which gives "x a b2 c".
test.each([
  ['what was written elsewhere comes', 'a b', 'a b', 'a x b c', 'a x b c'],
  ['a text changed here stays, whatever stands around it', 'a b', 'a b2', 'x a b c', 'x a b2 c'],
  ['what both have added stands side by side', 'a', 'a x y', 'a c d', 'a x y c d'],
  ['what was deleted on one side is gone', 'a b c', 'a c', 'b c', 'c'],
  ['a text deleted here that was changed there stays', 'a b', 'a', 'a b3', 'a b3'],
  ['the order of whoever has changed it', 'a b c', 'c a b', 'a b c x', 'c x a b'],
  ['the order of the server', 'a b c', 'a b2 c', 'c a b', 'c a b2'],
  ['both have changed it to the same', 'a b', 'a b2', 'a b2', 'a b2'],
  ['what follows a text that was changed there still does', 'a b c', 'a b x y c', 'a b3 c', 'a b3 x y c'],
  ['also at the end', 'a b', 'a b x y', 'a b3', 'a b3 x y'],
])('%s', (_, known, here, theirs, expected) => {
  const {draft, isApart} = withServerCopy(draftOf(known, here), postOf(theirs));
  expect([isApart, bodyOf(draft).join(' ')]).toEqual([false, expected]);
  // Something is left to send only where the joined words differ from the server's.
  expect(draft.unsent).toBe(expected !== theirs);
  // A list in which nothing is new stays the same one.
  const again = withServerCopy(draft, postOf(theirs)).draft;
  // The second read finds the copy's print in `readCopies` and joins nothing. `toBe` asks for the
  // very same array, which `toEqual` would not.
  expect(again.blocks).toBe(draft.blocks);
});

// The known "b" is missing from the server's words and was changed here as well, so `joined` gives
// null. The draft then keeps its own words unmerged and loses its id, so that it counts as a new
// post.
test('the same text changed on both sides becomes two posts', () => {
  const {draft, isApart} = withServerCopy(draftOf('a b', 'a b2'), postOf('a b3'));
  expect(isApart).toBe(true);
  expect(draft).toMatchObject({id: null, unsent: true});
  expect(bodyOf(draft)).toEqual(['a', 'b2']);
  // Of an announcement there is one, also where there was none before.
  const [title, preview] = frame;
  // The known announcement is empty, so "Mine" and "Theirs" are both changes to it and neither may
  // replace the other.
  const announced = draftOf('', '', {blocks: [title, {...preview, value: 'Mine'} as PostBlock]});
  const theirs = postOf('a');
  theirs.text.announcement = 'Theirs';
  expect(withServerCopy(announced, theirs).isApart).toBe(true);
});

test('what a post has once and is still empty makes no second post', () => {
  const [title, preview] = frame;
  const announced = {...preview, value: 'Mine'} as PostBlock;
  const hashtags = {type: 'hashtags', uid: 'tags', value: [{id: null, value: ''}]} as PostBlock;
  const theirs = postOf('a');
  theirs.text.hashtags = {value: [{id: 1, value: 'calm'}]};
  // A draft of an older version doesn't know what the server's copy said.
  const draft = draftOf('', '', {blocks: [title, announced, hashtags], serverWords: undefined});
  // Without known words each block here counts as changed, so two previews and two lists of
  // hashtags meet. The empty one of each pair has to go before `applyPostRules` runs: a block
  // dropped there would set the draft apart.
  const {blocks} = withServerCopy(draft, theirs).draft;
  expect(blocks.map(({value}) => value)).toEqual(['Title', 'Mine', 'a', [{id: 1, value: 'calm'}]]);
});

const cover = (uid: string): PostBlock => ({type: 'image', uid, value: `https://site/${uid}`, cover: true});

test.each([
  ['deleted', []],
  ['replaced', [cover('new')]],
])('a cover that is %s here stays so', (_, now) => {
  const [title, ...rest] = frame;
  const theirs = postOf('a');
  theirs.text.image = {value: 'https://site/old'};
  // The old cover is among the known words but no longer among the blocks, which is what marks it
  // as removed here; otherwise the server's cover would pass for a new one and come back.
  const serverWords = wordsIn([title, cover('old'), ...rest, ...paragraphs('a')]);
  const blocks = [title, ...now, ...rest, ...paragraphs('a')];
  const {draft, isApart} = withServerCopy(draftOf('', '', {blocks, serverWords}), theirs);
  expect([isApart, draft.blocks, draft.unsent]).toEqual([false, blocks, true]);
});

test.each([
  ['a text that the server has set in its own way is the same one', 'b «calm» — year…'],
  ['also when its author has written on in it', 'b "calm" - year... and more'],
])('%s', (_, here) => {
  // Two blanks, straight quotes, a hyphen and three dots: `plain` brings this and the server's
  // setting to the same `text:b"calm"-year...`.
  const sent = 'b "calm"  - year...';
  const say = (value: string): PostBlock => ({type: 'text', uid: 'b', value});
  const theirs = postOf('b');
  theirs.text.title = 'Title ';
  theirs.text.blocks[0].value = 'b «calm» — year…';
  const isTouched = here.includes('more');
  const {draft, isApart} = withServerCopy(
    draftOf('', '', {
      blocks: [...frame, say(isTouched ? here : sent)],
      serverWords: wordsIn([...frame, say(sent)]),
    }),
    theirs,
  );
  // Untouched, the text takes over the server's setting and nothing is left to send; written on,
  // it keeps its own.
  expect([isApart, bodyOf(draft), draft.unsent]).toEqual([false, [here], isTouched]);
});

test('an old copy that the server answers once more takes no newer words', () => {
  const read = (draft: PostDraft, texts: string, updatedAt: string) =>
    withServerCopy(draft, postOf(texts, {updatedAt})).draft;
  const times = ['02.01.2024 12:00:00', '02.01.2024 12:01:00'];
  const first = read(draftOf('a', 'a b'), 'a', times[0]);
  // Plays a save that went through: "a b" is now what the server is known to have, while
  // `readCopies` still holds the print of the copy with "a" alone.
  const saved = {...first, unsent: false, serverWords: wordsIn(first.blocks)};
  // Same words and same `updatedAt` give the same print, so the missing "b" is no deletion. With
  // the later time below, it is one.
  expect(bodyOf(read(saved, 'a', times[0]))).toEqual(['a', 'b']);
  expect(bodyOf(read(read(saved, 'a b', times[1]), 'a', times[0]))).toEqual(['a', 'b']);
  // Another device has deleted the text since.
  expect(bodyOf(read(saved, 'a', times[1]))).toEqual(['a']);
});

test('a copy whose sending was not answered is known, also when an older one was read meanwhile', () => {
  const sentWords = wordsIn([...frame, ...paragraphs('a b2')]);
  // The older copy lacks "b2", so it doesn't settle the sending and `sentWords` must survive this
  // read. Without them, "b2" would next look like a foreign change to "b" and set "b3" apart.
  const older = withServerCopy(draftOf('a b', 'a b3', {sentWords}), postOf('a b')).draft;
  const {draft, isApart} = withServerCopy(older, postOf('a b2'));
  expect([isApart, bodyOf(draft), draft.unsent]).toEqual([false, ['a', 'b3'], true]);
  // Another device has written on in it meanwhile.
  const joined = withServerCopy(draftOf('a', 'a b3', {sentWords}), postOf('a b2 c'));
  expect(bodyOf(joined.draft)).toEqual(['a', 'b3', 'c']);
});

test.each([
  ['once', 'a b c', false, ['a', 'b and more', 'c']],
  ['in a post of its own when it was changed here, too', 'a b2', true, ['a', 'b2']],
])(
  'a text whose sending was not answered, and on which another device has written on, stands %s',
  (...row) => {
    const [, here, expected, body] = row;
    const theirs = postOf('a b');
    // The sent "b" isn't found as such, but a new text begins with it. It therefore counts as
    // known: left alone here it gives way to the longer one, changed to "b2" it is a conflict.
    theirs.text.blocks[1].value = 'b and more';
    const sentWords = wordsIn([...frame, ...paragraphs('a b')]);
    const {draft, isApart} = withServerCopy(draftOf('a', here, {sentWords}), theirs);
    expect([isApart, bodyOf(draft)]).toEqual([expected, body]);
  },
);

test('a picture that was sent gets its address, and one that was picked since stays', () => {
  const picture = (value: string): PostBlock => ({type: 'image', uid: 'p', value});
  // The known words hold the picked picture itself. Only one picture is unknown on the server and
  // only one waits for its address, so they are paired.
  const serverWords = wordsIn([...frame, picture('data:image/png;base64,AAAA')]);
  const post = postOf('');
  post.text.blocks = [{type: 'image', value: 'https://site/1'}];
  for (const [held, expected] of [
    ['data:image/png;base64,AAAA', 'https://site/1'],
    ['data:image/png;base64,BBBB', 'data:image/png;base64,BBBB'],
  ]) {
    const {draft} = withServerCopy(draftOf('', '', {blocks: [...frame, picture(held)], serverWords}), post);
    expect(bodyOf(draft)).toEqual([expected]);
  }
});

test('a picture that did not get through and one from another device both stay', () => {
  const picture: PostBlock = {type: 'image', uid: 'p', value: 'data:image/png;base64,AAAA'};
  const blocks = [...frame, picture];
  const theirs = postOf('');
  theirs.text.blocks = [{type: 'image', value: 'https://site/1'}];
  // The text "a" that was sent along is missing there, so the sending doesn't count as arrived and
  // the address isn't taken for this picture's.
  const {draft} = withServerCopy(
    draftOf('', '', {blocks, sentWords: wordsIn([...blocks, ...paragraphs('a')])}),
    theirs,
  );
  expect(bodyOf(draft)).toEqual([picture.value, 'https://site/1']);
});

test.each([
  ['stays when it never arrived', 'https://site/old', '12:30:00', 'data:image/png;base64,AAAA'],
  [
    'stands once when it has come, by a clock that is a minute off',
    'https://site/new',
    '12:01:05',
    'https://site/new',
  ],
])('a picture in the place of an older one %s', (_, held, time, expected) => {
  const picture = (value: string): PostBlock => ({type: 'image', uid: 'p', value});
  const blocks = [...frame, picture('data:image/png;base64,AAAA')];
  const theirs = postOf('', {updatedAt: `02.01.2024 ${time}`});
  theirs.text.blocks = [{type: 'image', value: held}];
  // With the drift of 120 seconds, times from 11:58:00 to 12:02:10 fit the sending: 12:01:05 does,
  // 12:30:00 does not.
  const sentAt = serverDateToTimestamp('02.01.2024 12:00:00');
  const draft = draftOf('', '', {
    blocks,
    serverWords: wordsIn([...frame, picture('https://site/old')]),
    sentWords: wordsIn(blocks),
    sentWithin: [sentAt, sentAt + 10],
  });
  expect(bodyOf(withServerCopy(draft, theirs).draft)).toEqual([expected]);
});

test('a picture whose sending was not answered stands once when the text that was sent with it has come', () => {
  const picture: PostBlock = {type: 'image', uid: 'p', value: 'data:image/png;base64,AAAA'};
  const blocks = [...frame, picture, ...paragraphs('a')];
  const theirs = postOf('a b');
  theirs.text.blocks.unshift({type: 'image', value: 'https://site/1'});
  // There is no `sentWithin`, so time can't prove the arrival; the new text "a" does.
  const {draft} = withServerCopy(draftOf('', '', {blocks, sentWords: wordsIn(blocks)}), theirs);
  expect(bodyOf(draft)).toEqual(['https://site/1', 'a', 'b']);
});

/**
 * The Swedish format is `2024-01-02 12:00:00` in local time; turning the day round gives the
 * server's `02.01.2024 12:00:00`.
 */
const dateText = (seconds: number) => {
  const [day, time] = new Date(seconds * 1000).toLocaleString('sv-SE').split(' ');
  return `${day.split('-').reverse().join('.')} ${time}`;
};

// `apart` is how many seconds the server's date lies from the chosen one, and an `expected` of 0
// means that the chosen one stays. That takes whole quarters of an hour and less than a day:
// -21600 is 24 quarters, but 1234 leaves a rest and 86400 is a full day.
test.each([
  ['of another phone', 5, 1234, 1234],
  ['of another phone, also by whole days', 5, 86_400, 86_400],
  ['from here, which the server writes in another zone', 5, -6 * 3600, 0],
  ['from here, also when it has come', -0.1, 3 * 3600, 0],
])('a post comes out at the time %s', (_, hours, apart, expected) => {
  const chosen = currentSeconds() + hours * 3600;
  const post = postOf('a', {active: true, date: dateText(chosen + apart)});
  const {draft} = withServerCopy(draftOf('a', 'a', {active: true, date: chosen}), post);
  expect(draft.date - chosen).toBe(expected);
});

describe('a post that has come out', () => {
  test.each([
    ['takes no words that were unfinished then', {}, 60, true],
    ['takes none either when it was to wait', {active: true, date: currentSeconds() + 5000}, 60, true],
    ['takes further words before its time has come', {}, -600, false],
    ['takes corrections for an hour', {active: true}, 3500, false],
    ['and later no more', {active: true}, 3700, true],
  ])('%s', (_, more, age, expected) => {
    // A negative age puts the date ahead: -600 is a post due in ten minutes.
    const post = postOf('a', {active: true, date: dateText(currentSeconds() - age)});
    // "b" exists only here, so there is something unsent in each row; without that, no draft would
    // be set apart.
    expect(withServerCopy(draftOf('a', 'a b', more), post).isApart).toBe(expected);
  });
});
