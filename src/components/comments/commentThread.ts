import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';

/** The comments of an article or a post that were loaded so far in one order. */
export type Loaded = {items?: CommentItem[]; total?: number; page?: number; more?: boolean};

const inOrder = (items: CommentItem[]) => [...items].sort((a, b) => a.date - b.date || a.id - b.id);

/**
 * What was paged in and the newest comments as one discussion, the oldest first. `reach` is the place up to which it was
 * paged in: between it and the newest ones comments may be missing.
 */
export function joinComments({items: paged = [], total}: Loaded = {}, newest: Loaded = {}) {
  const items = inOrder(utils.uniqueById([...paged, ...(newest.items ?? [])]));
  const held = new Set(paged);
  const reach = items.reduce((last, item, place) => (held.has(item) ? place : last), -1);
  const totals = [total, newest.total].filter(count => typeof count === 'number');
  return {items, reach, total: totals.length ? Math.max(...totals) : undefined};
}
