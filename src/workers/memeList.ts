import type {MemeCounts, MemeItem, MemePage} from '#/types/memes';
import {utils} from '#/utils';

type Page = Partial<MemePage>;

/** Advertisements stand among the memes under ids of their own, and are placed anew in each list. */
const isMeme = (entry: MemeItem) => !('type' in entry);

/** The held memes with one more page: page 1 replaces them, later ones append those that are new. */
export function withMemePage(held: Page, answer: Page): Page {
  const before = answer.page === 1 ? [] : (held.memes ?? []).filter(isMeme);
  return {...answer, memes: utils.uniqueById([...before, ...(answer.memes ?? [])])};
}

export const countsOf = ({memes = []}: Page): Record<number, MemeCounts> =>
  Object.fromEntries(
    memes.map(({id, numLikes, numDislikes}) => [id, {like: numLikes || 0, dislike: numDislikes || 0}]),
  );
