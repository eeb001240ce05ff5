/** Shorter texts would find half of all news, and blanks all of them. */
const SHORTEST = 3;

const KEPT = 10;

export type MatchType = 'any' | 'strict';

export type SearchQuery = {searchQuery: string; searchType: MatchType};

/** Whether something else was found than what is asked for now. */
export const isOther = (found: SearchQuery | null, asked: SearchQuery) =>
  found?.searchQuery !== asked.searchQuery || found.searchType !== asked.searchType;

export const isSearchable = (text: string) => text.length >= SHORTEST && text.trim() !== '';

export const otherMatch = (type: MatchType): MatchType => (type === 'strict' ? 'any' : 'strict');

/** The remembered queries with one that has found something: the newest first, each once. */
export const withRecent = (recent: string[], text: string) =>
  [text, ...recent.filter(other => other !== text)].slice(0, KEPT);

type Search = {
  text: string;
  hasItems: boolean;
  state: 'idle' | 'running' | 'refused';
};

/** What stands between the options and the field. While somebody types on it stays as it is. */
export function shownPart({text, hasItems, state}: Search) {
  if (!text) return 'recent';
  return isSearchable(text) && (hasItems || state !== 'idle') ? 'list' : 'nothing';
}
