import type {LatestNews} from '#/types/news';
import {utils} from '#/utils';

type Known = {
  /** The articles of the last day. */
  latest: LatestNews;
  /** The ids of those on the device. */
  saved: number[];
  connected: boolean;
};

/** What there is to save for reading offline: nothing known yet, nothing more, or some articles. */
export function offlineStatus({latest, saved, connected}: Known) {
  const lists = utils.listedNews(latest);
  const held = new Set(saved);
  const isComplete = lists.every(({articles}) => articles.every(id => held.has(id)));
  if (lists.length && isComplete && saved.length) return 'done';
  // Offline a download would only delete old articles.
  return lists.length && connected ? 'ready' : 'waiting';
}
