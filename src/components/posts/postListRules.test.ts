/*
 * Checks the rules for lists of posts: who is left out, what an empty list says and how the tabs
 * are ordered.
 */
import type {ApiPost} from '#/types/selvar';
import {emptyText, shownPosts} from './postListRules';
import {postTabs} from './postTabs';

test('the posts of blocked authors are left out; without any, the list stays the same', () => {
  const posts = [1, 2, 3].map(id => ({id, author: {id: id * 10}}) as ApiPost);
  // Author 20 wrote post 2, which goes; 99 wrote none of them.
  expect(shownPosts(posts, [20, 99]).map(({id}) => id)).toEqual([1, 3]);
  // toBe asks for the very same array, not an equal copy.
  expect(shownPosts(posts, [])).toBe(posts);
});

test.each([
  [undefined, true, 'selvar.posts.empty'],
  [undefined, false, 'common.comingSoon'],
  ['user_posts', true, 'selvar.userPosts.empty'],
  ['user_posts', false, 'common.comingSoon'],
  ['bookmarks', false, 'selvar.noBookmarks'],
  ['no_auth', false, 'selvar.postsAuth'],
] as const)('an empty list of kind %s, platform on: %s, says %s', (type, isOn, text) =>
  expect(emptyText(type, isOn)).toBe(text),
);

// Tabs that the order doesn't name come first, in their usual order: with 2, 0 given, 1 and 3
// lead.
test.each([
  [[], [0, 1, 2, 3]],
  [
    [2, 0],
    [1, 3, 2, 0],
  ],
  [
    [3, 1, 2],
    [0, 3, 1, 2],
  ],
])('the tabs in the order %j stand as %j', (tab_order, keys) =>
  expect(postTabs({tab_order}).map(({key}) => key)).toEqual(keys),
);
