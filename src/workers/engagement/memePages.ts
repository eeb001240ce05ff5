import type {MemeCounts, MemePage} from '#/types/memes';
import {utils} from '#/utils';
import {joinPages} from '../pages';

type Page = Partial<MemePage>;

/** The held memes with one more page. Advertisements have ids of their own, and are placed anew in each list. */
export const withMemePage = (held: Page, answer: Page): Page => ({
  ...answer,
  memes: joinPages(held.memes?.filter(utils.isMeme), answer.memes ?? [], answer.page),
});

export const countsOf = ({memes = []}: Page): Record<number, MemeCounts> =>
  Object.fromEntries(
    memes.map(({id, numLikes, numDislikes}) => [id, {like: numLikes || 0, dislike: numDislikes || 0}]),
  );
