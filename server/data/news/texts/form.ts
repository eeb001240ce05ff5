/** The rubrics that have stories of their own. */
export type StoryRubric =
  'bitcoin' | 'altcoins' | 'exchanges' | 'regulation' | 'defi' | 'mining' | 'games' | 'security';

/** Two headlines for one event, and the summary under either. */
export type Story = [headline: string, otherHeadline: string, summary: string];

/**
 * What the news of one language are written from. Names in braces are filled in: {coin}, {coin2}, {exchange},
 * {company}, {fund}, {protocol}, {game}, {person}, {place} (fits after the language's "in"), {price}, {percent},
 * {n} (2 to 12), {m} (tens to hundreds).
 */
export type NewsTexts = {
  stories: Record<StoryRubric, Story[]>;
  tweets: string[];
  places: string[];
  paragraphs: string[];
  headings: string[];
  quotes: string[];
  facts: string[];
  sources: string[];
  /** A word of the paragraphs that is explained in the article. */
  term: {text: string; title: string; description: string};
};
