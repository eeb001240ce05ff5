import {initialAppState} from '#/store/slices/appState';
import type {NewsItem} from '#/types/news';
import {withoutUser} from './signedInOut';

test('the next user finds neither rights nor bookmarks of the one before; those made as a guest stay', () => {
  const record = (id: number) => ({id}) as NewsItem;
  const left = withoutUser({
    ...initialAppState(),
    is_moderator: true,
    guest_bookmarks: [1, 2],
    bookmarks_list_payload: {5: [2, 7]},
    cached_bookmarks: [record(7), record(1), record(8)],
  });
  expect(left).toMatchObject({
    is_moderator: false,
    bookmarks_list_payload: [2, 1],
    cached_bookmarks: [record(1)],
  });
});
