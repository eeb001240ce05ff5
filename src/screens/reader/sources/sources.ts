import type {NewsSource, NewsSources} from '#/types/news';
import type {utils} from '#/utils';

type Language = ReturnType<typeof utils.getSupportedLangs>[number];

/** A tab of the source picker: a language, or the one for Twitter. */
export type SourceTab = Pick<Language, 'key' | 'value' | 'analytics_name'>;

const twitter: SourceTab = {key: 'Twitter', value: 'Twitter'};

/** The interface language comes first, Twitter last. */
export const makeLangsList = (languages: readonly Language[], locale: string): SourceTab[] => [
  ...languages.filter(({value}) => value === locale),
  ...languages.filter(({value}) => value !== locale),
  twitter,
];

export const sourcesOf = (sources: NewsSources, {value}: SourceTab): NewsSource[] =>
  (value === twitter.value
    ? sources.twitter
    : sources.web?.filter(({langCode}) => langCode === value.toLowerCase())) ?? [];

/** What a tab lists: the picked sources first, and only those whose domain holds the search text. */
export function listedSources(sources: NewsSource[], picked: ReadonlySet<number>, searchText: string) {
  const text = searchText.toLowerCase();
  const found = sources.filter(({domain}) => domain.toLowerCase().includes(text));
  return [...found.filter(({id}) => picked.has(id)), ...found.filter(({id}) => !picked.has(id))];
}

export const areAllPicked = (sources: NewsSource[], picked: ReadonlySet<number>) =>
  sources.length > 0 && sources.every(({id}) => picked.has(id));

/**
 * What the link over a list hands on. Each id is toggled there, so the picked ones stand in it twice and stay; no ids
 * at all clear every pick.
 */
export function idsToToggle(sources: NewsSource[], picked: ReadonlySet<number>) {
  if (areAllPicked(sources, picked)) return [];
  const ids = sources.map(({id}) => id);
  return [...ids, ...ids.filter(id => picked.has(id))];
}
