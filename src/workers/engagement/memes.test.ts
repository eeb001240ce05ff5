/*
 * Checks the joining of meme pages on plain values, then the meme workers through the store and a
 * test server. The later cases turn on order: reactions made side by side, a refused one, and a
 * list that was asked for before a reaction but arrives after it.
 */
import * as memes from '#/store/slices/memes';
import {store} from '#/store/store';
import type {MemeItem} from '#/types/memes';
import {endOf, withServer} from '../forTests';
import {withMemePage} from './memePages';

const server = withServer();
const state = () => store.getState().memes;
const meme = (id: number, more = {}) => ({id, ...more}) as MemeItem;

test.each([
  ['page 1 replaces', 1, [3], [3]],
  ['page 2 appends what is new, also under the id of an advertisement', 2, [2, 7], [1, 2, 7]],
])('%s', (_, page, answered, expected) => {
  // The held 7 is an advertisement and is dropped before the join, so the meme 7 counts as new.
  // The meme 2 is known and isn't repeated.
  const held = {memes: [meme(1, {type: 'image'}), meme(7, {type: 'advertising'}), meme(2)]};
  const {memes: list} = withMemePage(held, {page, memes: answered.map(id => meme(id))});
  expect(list?.map(({id}) => id)).toEqual(expected);
});

test('reactions count once the server has accepted them, also those made side by side', async () => {
  await endOf(memes.memesRequestAction({}));
  const [first, second] = state().memes_payload.memes!;
  const react = (memeId: number, reaction: 'like' | 'dislike' | 'reset') =>
    endOf(memes.memesReactionRequestAction({memeId, reaction}));
  // Both requests are under way together, so the later answer must build on the table that the
  // earlier one left.
  expect(await Promise.all([react(first.id, 'like'), react(second.id, 'dislike')])).toEqual([
    'accepted',
    'accepted',
  ]);
  expect(state().memes_reactions[first.id]).toEqual({like: first.numLikes + 1, dislike: first.numDislikes});
  expect(state().memes_reactions[second.id].dislike).toBe(second.numDislikes + 1);

  // The counts of a page are the server's; those of other pages stay.
  await endOf(memes.memesRequestAction({page: 2}));
  expect(state().memes_reactions[first.id].like).toBe(first.numLikes + 1);
  // Refuses one request. The first reset therefore leaves the like, and the second takes it back.
  server.served.next({path: '/reaction/', status: 500});
  await react(first.id, 'reset');
  expect(state().memes_user_reactions[first.id]).toBe('like');
  await react(first.id, 'reset');
  expect(state().memes_reactions[first.id].like).toBe(first.numLikes);
  // A reset leaves null under the id, not a missing entry.
  expect(state().memes_user_reactions[first.id]).toBeNull();
});

test('an answer that was asked for before a reaction takes nothing of it back', async () => {
  await endOf(memes.memesRequestAction({}));
  const [{id, numLikes, ...meme}] = state().memes_payload.memes!;
  // The server's view from before the like: the old count, and another reaction than the one about
  // to be made.
  const body = {memes: [{...meme, id, numLikes}], page: 1, more: false, reactions: {[id]: 'dislike'}};
  server.served.next({path: '/memes/?', delay: 300, body});
  // Started first and awaited last; the delay lets the reaction be accepted in between.
  const list = endOf(memes.memesRequestAction({}));
  await endOf(memes.memesReactionRequestAction({memeId: id, reaction: 'like'}));
  await list;
  expect(state().memes_user_reactions[id]).toBe('like');
  expect(state().memes_reactions[id].like).toBe(numLikes + 1);
});
