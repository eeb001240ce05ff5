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
const bodyOf = ({blocks}: PostDraft) => blocks.slice(2).map(({value}) => value);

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
  const {draft, news} = withServerCopy(draftOf(known, here), postOf(theirs));
  expect(bodyOf(draft).join(' ')).toBe(expected);
  expect(news).toBe(expected === here ? 'none' : 'changes');
  expect(draft.unsent).toBe(expected !== theirs);
  // A list in which nothing is new stays the same one.
  const again = withServerCopy(draft, postOf(theirs)).draft;
  expect(again.blocks).toBe(draft.blocks);
});

test('the same text changed on both sides becomes two posts', () => {
  const {draft, news} = withServerCopy(draftOf('a b', 'a b2'), postOf('a b3'));
  expect(news).toBe('apart');
  expect(draft).toMatchObject({id: null, unsent: true});
  expect(bodyOf(draft)).toEqual(['a', 'b2']);
  // Of an announcement there is one, also where there was none before.
  const [title, preview] = frame;
  const announced = draftOf('', '', {blocks: [title, {...preview, value: 'Mine'} as PostBlock]});
  const theirs = postOf('a');
  theirs.text.announcement = 'Theirs';
  expect(withServerCopy(announced, theirs).news).toBe('apart');
});

test('what a post has once and is still empty makes no second post', () => {
  const [title, preview] = frame;
  const announced = {...preview, value: 'Mine'} as PostBlock;
  const hashtags = {type: 'hashtags', uid: 'tags', value: [{id: null, value: ''}]} as PostBlock;
  const theirs = postOf('a');
  theirs.text.hashtags = {value: [{id: 1, value: 'calm'}]};
  // A draft of an older version doesn't know what the server's copy said.
  const draft = draftOf('', '', {blocks: [title, announced, hashtags], serverWords: undefined});
  const {blocks} = withServerCopy(draft, theirs).draft;
  expect(blocks.map(({value}) => value)).toEqual(['Title', 'Mine', 'a', [{id: 1, value: 'calm'}]]);
});

test('a copy whose sending was not answered is known, also when an older one was read meanwhile', () => {
  const sentWords = wordsIn([...frame, ...paragraphs('a b2')]);
  const older = withServerCopy(draftOf('a b', 'a b3', {sentWords}), postOf('a b')).draft;
  const {draft, news} = withServerCopy(older, postOf('a b2'));
  expect([news, bodyOf(draft), draft.unsent]).toEqual(['none', ['a', 'b3'], true]);
  // Another device has written on in it meanwhile.
  const joined = withServerCopy(draftOf('a', 'a b3', {sentWords}), postOf('a b2 c'));
  expect(bodyOf(joined.draft)).toEqual(['a', 'b3', 'c']);
});

test.each([
  ['once', 'a b c', 'changes', ['a', 'b and more', 'c']],
  ['in a post of its own when it was changed here, too', 'a b2', 'apart', ['a', 'b2']],
])(
  'a text whose sending was not answered, and on which another device has written on, stands %s',
  (...row) => {
    const [, here, expected, body] = row;
    const theirs = postOf('a b');
    theirs.text.blocks[1].value = 'b and more';
    const sentWords = wordsIn([...frame, ...paragraphs('a b')]);
    const {draft, news} = withServerCopy(draftOf('a', here, {sentWords}), theirs);
    expect([news, bodyOf(draft)]).toEqual([expected, body]);
  },
);

test('a picture that was sent gets its address, and one that was picked since stays', () => {
  const picture = (value: string): PostBlock => ({type: 'image', uid: 'p', value});
  const serverWords = wordsIn([...frame, picture('data:image/png;base64,AAAA')]);
  const post = postOf('');
  post.text.blocks = [{type: 'image', value: 'https://site/1'}];
  for (const [held, expected] of [
    ['data:image/png;base64,AAAA', 'https://site/1'],
    ['data:image/png;base64,BBBB', 'data:image/png;base64,BBBB'],
  ]) {
    const {draft, news} = withServerCopy(
      draftOf('', '', {blocks: [...frame, picture(held)], serverWords}),
      post,
    );
    expect([news, bodyOf(draft)]).toEqual(['none', [expected]]);
  }
  // Its file couldn't be read.
  const lost = [...frame, {...picture(''), value: null} as PostBlock];
  const {draft} = withServerCopy(draftOf('', '', {blocks: lost, serverWords}), post);
  expect([draft.unsent, bodyOf(draft)]).toEqual([false, ['https://site/1']]);
});

test('a picture that did not get through and one from another device both stay', () => {
  const picture: PostBlock = {type: 'image', uid: 'p', value: 'data:image/png;base64,AAAA'};
  const blocks = [...frame, picture];
  const theirs = postOf('');
  theirs.text.blocks = [{type: 'image', value: 'https://site/1'}];
  const {draft} = withServerCopy(
    draftOf('', '', {blocks, sentWords: wordsIn([...blocks, ...paragraphs('a')])}),
    theirs,
  );
  expect(bodyOf(draft)).toEqual([picture.value, 'https://site/1']);
});

test.each([
  ['stays when it never arrived', 'https://site/old', '12:30:00', 'data:image/png;base64,AAAA'],
  ['stands once when it has come', 'https://site/new', '12:00:05', 'https://site/new'],
])('a picture in the place of an older one %s', (_, held, time, expected) => {
  const picture = (value: string): PostBlock => ({type: 'image', uid: 'p', value});
  const blocks = [...frame, picture('data:image/png;base64,AAAA')];
  const theirs = postOf('', {updatedAt: `02.01.2024 ${time}`});
  theirs.text.blocks = [{type: 'image', value: held}];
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
  const {draft} = withServerCopy(draftOf('', '', {blocks, sentWords: wordsIn(blocks)}), theirs);
  expect(bodyOf(draft)).toEqual(['https://site/1', 'a', 'b']);
});

describe('a post that has come out', () => {
  const dateText = (seconds: number) => {
    const [day, time] = new Date(seconds * 1000).toLocaleString('sv-SE').split(' ');
    return `${day.split('-').reverse().join('.')} ${time}`;
  };
  test.each([
    ['tells so', {}, 'a', 60, 'published'],
    ['takes no words that were unfinished then', {}, 'a b', 60, 'apart'],
    ['takes further words before its time has come', {}, 'a b', -600, 'changes'],
    ['takes corrections for an hour', {active: true}, 'a b', 3500, 'none'],
    ['and later no more', {active: true}, 'a b', 3700, 'apart'],
  ])('%s', (_, more, here, age, expected) => {
    const date = dateText(currentSeconds() - age);
    expect(withServerCopy(draftOf('a', here, more), postOf('a', {active: true, date})).news).toBe(expected);
  });
});
