import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';

type View = {isCovered: boolean; isUnfolded: boolean};
export type CommentViews = ReturnType<typeof commentViews>;

/** How an open list shows each of its comments. Rows are recycled, so this belongs to the comment. */
export function commentViews() {
  const views = new Map<number, View>();
  const set = (id: number, view: View) => {
    views.set(id, view);
    return view;
  };
  return {
    set,
    /** What a blocked user wrote is covered when it first appears; whoever is blocked later changes nothing there. */
    of: ({id, author}: CommentItem) =>
      views.get(id) ??
      set(id, {isCovered: selectors.isBlocked(store.getState(), author.id), isUnfolded: false}),
  };
}
