/** A search word: a text is found literally, a pattern as a pattern, both without regard to case. */
export type SearchWord = string | RegExp;

export type Run = {text: string; highlighted: boolean};

const BOLD = /<b>.+?<\/b>/;
const LINK = /<a link=".+?">.+?<\/a>/;
const LINK_TAG = /<a link=".+">/;

/** What finds the runs of marked-up texts, and the tags that are taken out of them. */
export const markupWords: SearchWord[] = [BOLD, LINK];
export const markupCleanups: SearchWord[] = ['<b>', '</b>', LINK_TAG, '</a>'];

export const hasMarkup = (text: string) => text.includes('<b>') || text.includes('</a>');
export const isBold = (run: string) => run.includes('<b>');
export const isLink = (run: string) => run.includes('</a>');
export const linkAddress = (run: string) => /link="(.+)"/.exec(run)?.[1];

/** A pattern that finds exactly this text. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const matchesOf = (text: string, word: SearchWord) => {
  const pattern = new RegExp(typeof word === 'string' ? escapePattern(word) : word.source, 'gi');
  return [...text.matchAll(pattern)].map(({index, 0: match}) => [index, index + match.length] as const);
};

/** Cuts a text into runs that cover it whole; matches that overlap become one highlighted run. */
export function splitRuns(text: string, words: SearchWord[]): Run[] {
  const stretches: [start: number, end: number][] = [];
  const matches = words.filter(word => word !== '').flatMap(word => matchesOf(text, word));
  for (const [start, end] of matches.filter(([from, to]) => to > from).sort(([a], [b]) => a - b)) {
    const last = stretches.at(-1);
    if (last && start < last[1]) last[1] = Math.max(last[1], end);
    else stretches.push([start, end]);
  }

  const runs = stretches.flatMap(([start, end], index) => [
    {text: text.slice(stretches[index - 1]?.[1] ?? 0, start), highlighted: false},
    {text: text.slice(start, end), highlighted: true},
  ]);
  runs.push({text: text.slice(stretches.at(-1)?.[1] ?? 0), highlighted: false});
  return runs.filter(run => run.text);
}

/** The run as it is shown: without the first occurrence of each entry. */
export const cleanRun = (run: string, cleanups: SearchWord[]) =>
  cleanups.reduce<string>((text, entry) => text.replace(entry, ''), run);
