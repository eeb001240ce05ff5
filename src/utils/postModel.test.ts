/*
 * Converts posts between the server's shape, where title, announcement, cover and hashtags have
 * fields of their own, and the flat list of blocks that the app uses. The tests go there and back,
 * then try untidy input: empty, doubled and unordered blocks, hashtags in a record, and dates that
 * can't be read.
 */
import type {ApiBlock, FullPost, PostBlock, PostText} from '#/types/selvar';
import {apiPost2appPost, apiPostData2appPostData, appPost2apiPost, serverDateToTimestamp} from './postModel';

/**
 * There are two pictures, so the way back has to tell the cover from the one inside the text.
 */
const sent: PostText = {
  title: 'Title',
  announcement: 'In short',
  image: {value: 'cover.png'},
  hashtags: {value: [{id: 1, value: 'btc'}]},
  blocks: [
    {type: 'text', value: 'First'},
    {type: 'image', value: 'inside.png'},
    {type: 'marked_list', value: ['a', 'b']},
  ],
};
const typesOf = (blocks: ApiBlock[]) => blocks.map(({type}) => type);

test('a post comes from the server and goes back unchanged', () => {
  const blocks = apiPost2appPost(sent);
  expect(typesOf(blocks)).toEqual(['title', 'image', 'preview', 'text', 'image', 'marked_list', 'hashtags']);
  expect(new Set(blocks.map(({uid}) => uid)).size).toBe(blocks.length);
  expect(appPost2apiPost(blocks)).toEqual(sent);
});

// A quote with an author but no words counts as empty. Of two titles the first is sent, a hashtag
// loses its #, and fields without a block become null.
test('blocks are put in order, and empty or doubled ones are not sent', () => {
  const blocks = [
    {uid: '1', type: 'quote', value: {quote: '', author: 'A'}},
    {uid: '2', type: 'numeric_list', value: []},
    {uid: '3', type: 'hashtags', value: [{value: '#eth'}, {value: ''}]},
    {uid: '4', type: 'text', value: 'Body'},
    {uid: '5', type: 'title', value: 'One'},
    {uid: '6', type: 'title', value: 'Two'},
  ] as PostBlock[];
  expect(appPost2apiPost(blocks)).toEqual({
    title: 'One',
    announcement: null,
    image: null,
    hashtags: {value: [{id: undefined, value: 'eth'}]},
    blocks: [{type: 'text', value: 'Body'}],
  });
});

test('the reader gets the body alone, hashtags last, also when they come as a record', () => {
  const hashtags = {value: {a: {id: 1, value: 'btc'}, length: 1} as never};
  const post = {id: 1, date: '31.12.2024 23:59:59', text: {...sent, hashtags}} as unknown as FullPost;
  const {announcement, publication, blocks} = apiPostData2appPostData(post);
  expect(announcement).toBe('In short');
  // The server's date is read as local time, and the result is in seconds.
  expect(publication).toBe(new Date(2024, 11, 31, 23, 59, 59).getTime() / 1000);
  expect(typesOf(blocks)).toEqual(['text', 'image', 'marked_list', 'hashtags']);
});

test.each([undefined, null, '', 'soon'])('the date %p is none', date => {
  expect(serverDateToTimestamp(date)).toBe(0);
});
