/** Shorter texts would find half of all news, and blanks all of them. */
const SHORTEST = 3;

const KEPT = 10;

export type MatchType = 'any' | 'strict';

export type SearchQuery = {searchQuery: string; searchType: MatchType};

/** What was found for other words must not stand under those whose search has failed. */
export const isOutdated = (found: SearchQuery | null, failed: SearchQuery) =>
  found?.searchQuery !== failed.searchQuery || found.searchType !== failed.searchType;

export const isSearchable = (text: string) => text.length >= SHORTEST && text.trim() !== '';

export const otherMatch = (type: MatchType): MatchType => (type === 'strict' ? 'any' : 'strict');

/** The remembered queries with one that has found something: the newest first, each once. */
export const withRecent = (recent: string[], text: string) =>
  [text, ...recent.filter(other => other !== text)].slice(0, KEPT);

type Search = {
  text: string;
  hasItems: boolean;
  /** The text that the held results answer; null before the first answer. */
  answered: string | null;
  state: 'idle' | 'running' | 'refused';
};

/** What stands between the options and the field. */
export function shownPart({text, hasItems, answered, state}: Search) {
  if (!text) return 'recent';
  if (!isSearchable(text)) return 'nothing';
  return hasItems || state !== 'idle' || answered !== text ? 'list' : 'nothing';
}
