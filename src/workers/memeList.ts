import type {MemeCounts, MemeItem, MemePage} from '#/types/memes';
import {joinPages} from './pages';

type Page = Partial<MemePage>;

/** Advertisements stand among the memes under ids of their own, and are placed anew in each list. */
const isMeme = (entry: MemeItem) => !('type' in entry);

/** The held memes with one more page. */
export const withMemePage = (held: Page, answer: Page): Page => ({
  ...answer,
  memes: joinPages(held.memes?.filter(isMeme), answer.memes ?? [], answer.page),
});

export const countsOf = ({memes = []}: Page): Record<number, MemeCounts> =>
  Object.fromEntries(
    memes.map(({id, numLikes, numDislikes}) => [id, {like: numLikes || 0, dislike: numDislikes || 0}]),
  );
