import type {NewsItem} from '#/types/news';
import type {World} from '../../world';
import {countComments} from '../comments/thread';
import {grownTo} from '../growth';
import {reactionSummary} from '../reactions';
import {applauseOf, articleThread, findArticle, rubricIds, writeArticle, type ArticleStub} from './articles';
import {newsLanguages, sourceLogo} from './editions';
import {englishRubricNames} from './rubrics';
import {DAY} from '../times';

/** The mark of everything that comes from Twitter. */
const TWITTER_SOURCE = 56;

export const commentCount = (world: World, stub: ArticleStub) =>
  countComments(world, articleThread(world, stub));

/** Older articles of the same rubric; how many never changes. */
export function relatedTo(world: World, {id, rubric, number}: ArticleStub) {
  if (rubric === 'twitter') return [];
  const count = Math.floor(world.random(`related ${id}`)() * 5);
  const found: ArticleStub[] = [];
  for (let back = 1; found.length < count; back++) {
    const stub = findArticle(world, id - back * newsLanguages.length);
    if (!stub || back > number) break;
    if (stub.rubric === rubric) found.push(stub);
  }
  return found;
}

/** Where an article stands at its source. On this computer each source has a name of its own. */
function linkTo(host: string, id: number, {id: sourceId, domain}: {id: number; domain: string}) {
  const name = domain.normalize('NFD').replace(/[^a-z\d]/gi, '') || `source${sourceId}`;
  return `${host.replace('//localhost', `//${name.toLowerCase()}.localhost`)}/site/news/${id}/`;
}

export const hasVideo = (world: World, {id}: ArticleStub) => world.random(`video ${id}`)() < 1 / 16;

/** Now and then a source takes an article back after a day. Lists go on naming it, but nobody can read it. */
export const isWithdrawn = (world: World, {id, publication}: ArticleStub) =>
  publication < world.seconds() - DAY && world.random(`withdrawn ${id}`)() < 1 / 40;

/** An article as lists carry it. */
export function newsItem(world: World, host: string, stub: ArticleStub): NewsItem {
  const {id, rubric, publication, inMain} = stub;
  const {title, summary, source} = writeArticle(world, stub);
  const random = world.random(`marks ${id}`);
  const oneIn = (count: number) => random() * count < 1;
  const tweet = rubric === 'twitter';
  const hasContent = !oneIn(8) && !tweet;
  return {
    id,
    title,
    announcement: oneIn(5) ? '' : summary,
    link: linkTo(host, id, source),
    sharingLink: `${host}/site/news/${id}/`,
    image: tweet || oneIn(25) ? '' : `${host}/pictures/news/${id}.jpg`,
    publication,
    source: source.domain,
    sourceId: tweet ? TWITTER_SOURCE : source.id,
    sourceLogo: sourceLogo(host, source.id),
    rubricId: rubricIds[rubric],
    rubricNameEn: englishRubricNames[rubric],
    sponsored: !inMain && oneIn(30),
    inMain,
    hasPoll: oneIn(40),
    isPopular: !inMain && oneIn(10),
    wasNotification: oneIn(20),
    hasVideo: hasVideo(world, stub),
    hasContent,
    hideContent: hasContent && oneIn(12),
    numberComments: commentCount(world, stub),
    reactions: reactionSummary(
      world,
      'article',
      id,
      grownTo(applauseOf(world, stub), world.seconds() - publication),
    ),
    relatedCount: relatedTo(world, stub).length,
  };
}
