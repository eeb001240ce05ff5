import type {World} from '../../world';
import {between, fill, pick, type Random} from '../chance';
import type {Growth} from '../growth';
import {makeCoins, priceAt} from '../market';
import {names} from '../names';
import {editions, newsLanguages, twitterSources, webSources} from './editions';
import type {StoryRubric} from './texts/form';
import {DAY, FIRST_TIME, HOUR} from '../times';

/** How far the lists reach back. */
const KEPT = 4 * DAY;

export const rubricIds: Record<StoryRubric | 'twitter', number> = {
  bitcoin: 1,
  altcoins: 2,
  exchanges: 3,
  regulation: 4,
  defi: 5,
  mining: 6,
  games: 7,
  security: 8,
  twitter: 13,
};
const rubricNames = Object.keys(rubricIds) as (StoryRubric | 'twitter')[];

/** What lists sort and filter by; the texts are written only for the articles that are sent. */
export type ArticleStub = {
  id: number;
  language: string;
  /** Counts the articles of its language. */
  number: number;
  /** Unix seconds. */
  publication: number;
  rubric: StoryRubric | 'twitter';
  inMain: boolean;
};

function stubOf(world: World, language: string, number: number): ArticleStub {
  const {interval} = editions[language];
  const id = number * newsLanguages.length + newsLanguages.indexOf(language);
  const random = world.random(`article ${id}`);
  const round = Math.floor(number / rubricNames.length);
  // Each rubric once in a round, in an order that changes from round to round.
  const rubric = rubricNames[(number * 4 + round * 2) % rubricNames.length];
  return {
    id,
    language,
    number,
    publication: FIRST_TIME + number * interval + Math.floor(random() * interval),
    rubric,
    inMain: rubric !== 'twitter' && number % 4 === 3,
  };
}

/** The article with this id; none for ids that were never given. */
export function findArticle(world: World, id: number) {
  const language = newsLanguages[id % newsLanguages.length];
  if (!Number.isInteger(id) || id < 0) return undefined;
  const stub = stubOf(world, language, Math.floor(id / newsLanguages.length));
  return stub.publication <= world.seconds() ? stub : undefined;
}

/** The articles of the last days in these languages, newest first. */
export function recentArticles(world: World, languages: string[]) {
  const now = world.seconds();
  return languages
    .filter(language => language in editions)
    .flatMap(language => {
      const {interval} = editions[language];
      const last = Math.floor((now - FIRST_TIME) / interval);
      const count = Math.floor(KEPT / interval);
      return Array.from({length: count}, (_, back) => stubOf(world, language, last - back));
    })
    .filter(({publication}) => publication <= now)
    .sort((a, b) => b.publication - a.publication);
}

const priceFormats: Record<string, Intl.NumberFormat> = {};
const formatPrice = (language: string, price: number) =>
  (priceFormats[language] ??= new Intl.NumberFormat(language === 'ar' ? 'en' : language, {
    style: 'currency',
    currency: 'USD',
    currencyDisplay: 'narrowSymbol',
    maximumSignificantDigits: 2,
    maximumFractionDigits: 0,
  })).format(price);

/** The names and figures of one article. */
function valuesFor(world: World, {language, publication}: ArticleStub, random: Random) {
  const coins = world.data(makeCoins);
  // Well-known ones, but neither Bitcoin nor one with a fixed price.
  const traded = coins.slice(1, 40).filter(({symbol}) => symbol !== 'USDT');
  const coin = pick(random, traded);
  const other = pick(
    random,
    traded.filter(each => each !== coin),
  );
  const people = Object.fromEntries(
    Object.entries(names).map(([kind, list]) => [kind, pick(random, list)]),
  ) as Record<keyof typeof names, string>;
  return {
    ...people,
    coin: coin.name,
    coin2: other.name,
    place: pick(random, editions[language].texts.places),
    price: formatPrice(language, priceAt(coins[0], publication)),
    percent: between(random, 13, 48),
    n: between(random, 2, 12),
    m: between(random, 14, 240),
    coinIds: [coin.id, other.id],
  };
}

/** An article's texts, from which its record and its page are made. */
export function writeArticle(world: World, stub: ArticleStub) {
  const {language, number, rubric} = stub;
  const texts = editions[language].texts;
  const random = world.random(`text ${stub.id}`);
  const {coinIds, ...values} = valuesFor(world, stub, random);
  const round = Math.floor(number / rubricNames.length);
  if (rubric === 'twitter') {
    const text = texts.tweets[round % texts.tweets.length];
    return {title: fill(text, values), summary: '', values, source: pick(random, twitterSources), coinIds};
  }
  const stories = texts.stories[rubric];
  const story = stories[round % stories.length];
  const [title, summary] = [story[Math.floor(round / stories.length) % 2], story[2]];
  const mentions = (marker: string) => (title + summary).includes(marker);
  return {
    title: fill(title, values),
    summary: fill(summary, values),
    values,
    source: pick(
      random,
      webSources.filter(({langCode}) => langCode === language),
    ),
    coinIds: [
      ...(rubric === 'bitcoin' || mentions('Bitcoin') ? [1] : []),
      ...(mentions('{coin}') ? [coinIds[0]] : []),
      ...(mentions('{coin2}') ? [coinIds[1]] : []),
    ],
  };
}

/** Hot news are discussed for hours while people read; of the others some stay without a comment. */
function growthOfComments(world: World, {id, inMain}: ArticleStub): Growth {
  const random = world.random(`discussion ${id}`);
  if (inMain) return {total: between(random, 210, 260), span: 5 * HOUR, haste: 1.1};
  return {total: Math.max(0, between(random, -12, 38)), span: 20 * HOUR, haste: 1.8};
}

export const articleThread = (world: World, stub: ArticleStub) => ({
  kind: 'article' as const,
  id: stub.id,
  language: stub.language,
  start: stub.publication,
  growth: growthOfComments(world, stub),
});

/** All reactions to an article together. */
export function applauseOf(world: World, {id, inMain}: ArticleStub): Growth {
  const random = world.random(`applause ${id}`);
  return {total: Math.round(random() ** 2 * (inMain ? 900 : 140)), span: 2 * DAY, haste: 2};
}
