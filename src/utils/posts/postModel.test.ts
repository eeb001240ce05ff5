/*
 * Checks how a post changes between the server's form, where title, announcement, cover and
 * hashtags are fields beside the body, and the editor's form, where all of them are blocks in one
 * ordered list. The main check sends a full post there and back and expects it unchanged; others
 * feed in null, empty or damaged parts, and cover dates, the reader's view and the user's own
 * drafts. Converted blocks get fresh uids, so comparisons strip them or match only the other
 * fields.
 */
import type {ApiBlock, FullPost, OwnPost, PostBlock, PostText} from '#/types/selvar';
import {
  apiPost2appPost,
  apiPostData2appPostData,
  applyPostRules,
  appPost2apiPost,
  appPostParams2ServerParams,
  serverDateToTimestamp,
  serverPostParams2appParams,
} from './postModel';

// Jest lifts this call above the imports, so the factory can't use this file's own variables; it
// reaches for a global instead. The ids must differ, because body blocks are told apart by them.
jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));
jest.mock('#/store/store', () => ({}));

/**
 * Counts on through all tests, so no two blocks made here share a uid. `applyPostRules` would drop
 * the second of two body blocks with the same one.
 */
let uid = 0;
const block = (made: ApiBlock): PostBlock => ({uid: `${++uid}`, ...made});
const cover = (value: string) => block({type: 'image', cover: true, value});
const text = (value: string) => block({type: 'text', value});
const title = (value: string) => block({type: 'title', value});
const withoutUid = (blocks: PostBlock[]) => blocks.map(({uid: _, ...rest}) => rest);

test('a block whose texts are missing in part is read as far as it goes', () => {
  const blocks = [
    null,
    {type: 'quote', value: {quote: 'So', author: null}},
    {type: 'marked_list', value: ['One', null]},
    {type: 'text', value: 'Two', text_values: null},
    {type: 'hashtags', value: [null, {id: 1, value: null}]},
  ];
  // The first two blocks are the title and preview, which are made for any input. The null block
  // is gone, so the quote comes next.
  expect(apiPost2appPost({blocks} as never).slice(2)).toMatchObject([
    {value: {quote: 'So', author: ''}},
    {value: ['One']},
    {value: 'Two', text_values: []},
    {value: []},
  ]);
});

test('a post has one title, cover, preview and list of hashtags, in this order around its body', () => {
  // Two images with the same value are both kept: body blocks are compared by uid, not by content.
  const body = [text('A'), block({type: 'image', value: 'x'}), block({type: 'image', value: 'x'})];
  const tags = block({type: 'hashtags', value: []});
  const preview = block({type: 'preview', value: 'P'});
  const [firstCover, firstTitle] = [cover('1'), title('1')];
  // `body[0]` is in here twice with one uid and must come out once. The second cover and title
  // come after the first ones and are dropped.
  const given = [body[0], tags, preview, firstCover, firstTitle, cover('2'), title('2'), ...body];
  const before = [...given];
  expect(applyPostRules(given)).toEqual([firstTitle, firstCover, preview, ...body, tags]);
  // Sorting works in place, so this fails if the caller's list is sorted instead of a copy.
  expect(given).toEqual(before);
});

/**
 * Has every field filled and an image in the body besides the cover, so that the way back must
 * tell the two images apart.
 */
const full: PostText = {
  title: 'Title',
  announcement: 'Short',
  image: {value: 'cover.png'},
  hashtags: {value: [{id: 1, value: 'btc'}]},
  blocks: [
    {type: 'text', value: 'About {1}btc', text_values: [{id: 1, type: 'ticker', value: 'btc', key: 1}]},
    {type: 'image', value: 'body.png', hidden: true},
    {type: 'quote', value: {quote: 'Buy low.', author: ''}},
    {type: 'marked_list', value: ['one']},
  ],
};

test('a post of the server comes back from the editor as it was', () => {
  const blocks = apiPost2appPost(full);
  // Title, preview, cover and hashtags make four blocks, and the body adds four more.
  expect(new Set(blocks.map(each => each.uid)).size).toBe(8);
  expect(appPost2apiPost(blocks)).toEqual(full);
});

test('an empty post has a title and a preview to fill in', () => {
  // An empty text becomes null. Title and preview are made even without a value; a cover or
  // hashtags without content make no block.
  const empty = [
    {type: 'title', value: null},
    {type: 'preview', value: null, hidden: false},
  ];
  expect(withoutUid(apiPost2appPost())).toEqual(empty);
  const nothing = {title: null, announcement: null, image: null, hashtags: {value: null}, blocks: null};
  for (const text of [null, nothing]) expect(withoutUid(apiPost2appPost(text as never))).toEqual(empty);
  expect(withoutUid(apiPost2appPost({title: '', image: {value: ''}, hashtags: {value: {}}}))).toEqual(empty);
});

test('hashtags may come as a record; what is no hashtag in it is dropped', () => {
  // Only the values of the record count, not its keys. An array and a plain string are not
  // records, so 'btc' alone is left.
  const value = {a: {id: 1, value: 'btc'}, b: [], c: 'eth'} as never;
  expect(apiPost2appPost({hashtags: {value}}).at(-1)).toMatchObject({value: [{id: 1, value: 'btc'}]});
});

test('blocks that say nothing are not sent, and hashtags go without their sign', () => {
  const tags = (...values: string[]) => block({type: 'hashtags', value: values.map(value => ({value}))});
  // Each body block here is empty in its own way: a quote with only an author, a list without
  // entries, a video without a value and an empty text.
  const blocks = [
    title('Title'),
    block({type: 'preview', value: null}),
    block({type: 'quote', value: {quote: '', author: 'Somebody'}}),
    block({type: 'marked_list', value: []}),
    block({type: 'video', value: null}),
    text(''),
  ];
  const sent = {title: 'Title', announcement: null, image: null, hashtags: null, blocks: []};
  // Hashtags that are all empty are sent as null, not as an empty list.
  expect(appPost2apiPost([...blocks, tags('', '')])).toEqual(sent);
  expect(appPost2apiPost([...blocks, tags('#btc', '', 'eth')])).toEqual({
    ...sent,
    hashtags: {value: [{value: 'btc'}, {value: 'eth'}]},
  });
  // Without a title block the title is an empty string; a title block holding null would give
  // null.
  expect(appPost2apiPost()).toEqual({...sent, title: ''});
});

// Months count from 0 in `Date`, so 1 is February. Both sides use the device's zone, so the
// expected seconds hold in any zone.
test.each([
  ['01.02.2024 13:05:09', new Date(2024, 1, 1, 13, 5, 9).getTime() / 1000],
  ['soon', 0],
  ['', 0],
  [undefined, 0],
])('the date %p is %d', (date, seconds) => expect(serverDateToTimestamp(date)).toBe(seconds));

test('the reader draws title, announcement and cover itself; the rest are blocks', () => {
  const date = '01.02.2024 13:05:09';
  const post = {id: 3, title: 'Title', date, text: full} as FullPost;
  const shown = apiPostData2appPostData(post);
  expect(shown).toMatchObject({id: 3, announcement: 'Short', publication: serverDateToTimestamp(date)});
  // Title, cover and preview rank before the body and are left out. Hashtags rank after it, so
  // they stay as the last block.
  expect(shown.blocks.map(({type}) => type)).toEqual(['text', 'image', 'quote', 'marked_list', 'hashtags']);
  expect(apiPostData2appPostData({id: 3, date} as FullPost).blocks).toEqual([]);
  expect(apiPostData2appPostData(null)).toEqual({announcement: '', publication: 0, blocks: []});
});

test('a published post of the user is a draft again when it is edited', () => {
  // `draft` is false here and `spam` is missing: the first must come out true all the same, the
  // second false.
  const post = {id: 3, text: full, draft: false, active: true, price: 5, date: '', updatedAt: ''} as OwnPost;
  const draft = serverPostParams2appParams(post);
  expect(draft).toMatchObject({id: 3, draft: true, active: true, spam: false, price: 5});
  expect(appPost2apiPost(draft.blocks)).toEqual(full);
  // Without a date it goes back without one.
  expect(appPostParams2ServerParams(draft).date).toBeNull();
});
