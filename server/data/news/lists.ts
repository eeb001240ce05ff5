import {DISCUSSED, HOT, LATEST} from '#/constants/newsLists';
import type {LatestNews} from '#/types/news';
import type {Call} from '../../call';
import type {World} from '../../world';
import {recentArticles, rubricIds, type ArticleStub} from './articles';
import {newsLanguages} from './editions';
import {commentCount} from './records';
import {DAY} from '../times';

/** The lists of the news tab. */
export const listKeys = [HOT, LATEST, DISCUSSED, ...Object.values(rubricIds)];

/** The languages that a request reads news in: that of its path, then those of its query. */
export const languagesOf = ({params, query}: Call) => [
  params.lang,
  ...(query.langCodes ?? '').toLowerCase().split(',').filter(Boolean),
];

export const articlesOf = (world: World, call: Call, inAllLanguages = false) =>
  recentArticles(world, inAllLanguages ? newsLanguages : languagesOf(call));

/** What a list holds of these articles, in its order. */
export function listOf(world: World, all: ArticleStub[], key: number) {
  if (key === LATEST) return all;
  if (key === HOT) return all.filter(({inMain}) => inMain);
  if (key !== DISCUSSED) return all.filter(({rubric}) => rubricIds[rubric] === key);
  return all
    .map(stub => ({stub, count: commentCount(world, stub)}))
    .filter(({count}) => count)
    .sort((a, b) => b.count - a.count)
    .map(({stub}) => stub);
}

/** The articles of the last day by list. Tweets have no page to be read offline. */
export function latestNews(world: World, languages: string[]): LatestNews {
  const since = world.seconds() - DAY;
  const latest = recentArticles(world, languages).filter(
    ({publication, rubric}) => publication > since && rubric !== 'twitter',
  );
  return Object.fromEntries(
    Object.entries({hot: HOT, latest: LATEST, ...rubricIds})
      .filter(([name]) => name !== 'twitter')
      .map(([name, rubricId]) => [
        name,
        {rubricId, articles: listOf(world, latest, rubricId).map(({id}) => id)},
      ]),
  );
}
