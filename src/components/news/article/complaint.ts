/** Why somebody reports an article (a text) or a post (a record). */
export type Reason = string | {id: number; name: string};

/** The shortest and the longest description of another problem. */
export const PROBLEM_LENGTH = {min: 15, max: 500};

export const nameOf = (reason: Reason) => (typeof reason === 'string' ? reason : reason.name);

/** The last reason of a list stands for all others: it wants to be described. */
export const isOther = (reasons: Reason[], picked: Reason) => picked === reasons.at(-1);

type Offered = {selvar: boolean; shortList: boolean; isOwn: boolean};
export type ArticleAction = 'share' | 'bookmark' | 'ignore' | 'report';

/** What can be done with an article or a post. Authors can do less with their own. */
export function articleActions({selvar, shortList, isOwn}: Offered): ArticleAction[] {
  const long: ArticleAction[] = ['share', 'bookmark', 'report'];
  const short: ArticleAction[] = selvar ? ['ignore', 'report'] : ['report'];
  return (shortList ? short : long).slice(selvar && isOwn ? 1 : 0);
}
