/*
 * Turns the templates of `postTexts` into one whole post. A single generator, named after the
 * post's id, feeds the shuffles, the picks and the two chances, so the order of the draws decides
 * what a post holds. `writePost` hands each paragraph to `textBlock`, which asks `tagged` for
 * something to stand in place of each marker.
 */
import type {ApiBlock, PostText, TextTag} from '#/types/selvar';
import type {World} from '../../world';
import {pick, shuffled, type Random} from '../chance';
import {makeCoins} from '../market';
import {accountOf} from '../people/accounts';
import {crowdIds} from '../people/crowd';
import {hashtags, KNOWN_HASHTAGS} from './hashtags';
import {postTexts} from './texts';

type Tagged = Pick<TextTag, 'id' | 'type' | 'value'>;

/** What a marker in the texts may stand for. */
const tagged: Record<string, (world: World, random: Random) => Tagged> = {
  coin: (world, random) => {
    const {id, symbol} = pick(random, world.data(makeCoins).slice(0, 25));
    return {id, type: 'ticker', value: `$${symbol}`};
  },
  person: (world, random) => {
    const id = pick(random, crowdIds);
    return {id, type: 'user_mention', value: `@${accountOf(world, id)!.user.nickname}`};
  },
  tag: (world, random) => {
    // Draws from the first KNOWN_HASHTAGS entries alone, the same range from which the post's own
    // three hashtags come.
    const {id, name} = hashtags(world)[Math.floor(random() * KNOWN_HASHTAGS)];
    return {id, type: 'hashtag', value: `#${name}`};
  },
};

/** A paragraph whose tags have keys, the key standing in braces before each tag. */
function textBlock(world: World, random: Random, template: string): ApiBlock {
  const tags: TextTag[] = [];
  const value = template.replace(/\{(\w+)\}/g, (_, kind: string) => {
    const tag = tagged[kind](world, random);
    // One value keeps one key: if both markers of "{coin} or {coin}" draw BTC, the text becomes
    // "{1}$BTC or {1}$BTC" with a single tag; another symbol would get key 2. The leading $, @ or
    // # keeps the kinds apart.
    const known = tags.find(each => each.value === tag.value);
    const key = known?.key ?? tags.length + 1;
    if (!known) tags.push({...tag, key});
    return `{${key}}${tag.value}`;
  });
  return {type: 'text', value, text_values: tags};
}

/** A post with blocks of every kind; `number` chooses what it is about. */
export function writePost(
  world: World,
  host: string,
  id: number,
  language: string,
  number: number,
): PostText {
  const random = world.random(`post ${id}`);
  const texts = postTexts[language] ?? postTexts.en;
  // Numbers past the end start over: with 10 titles, number 23 takes the one at index 3.
  const [title, announcement] = texts.titles[number % texts.titles.length];
  // Every paragraph is filled in, also those past the fifth that no block shows, and each marker
  // takes draws. At least three are needed, as `paragraphs[2]` is placed without a check.
  const paragraphs = shuffled(random, texts.paragraphs).map(text => textBlock(world, random, text));
  const [first, second] = shuffled(random, texts.headers).map(value => ({type: 'header', value}) as const);
  const [quote, author] = pick(random, texts.quotes);
  const optional: ApiBlock[] = [
    {type: 'image', value: `${host}/pictures/posts/${id}-2.jpg`},
    {type: 'video', value: 'https://www.youtube.com/watch?v=00000000000'},
  ];
  return {
    title,
    announcement,
    image: {value: `${host}/pictures/posts/${id}.jpg`, hidden: false},
    hashtags: {
      value: shuffled(random, hashtags(world).slice(0, KNOWN_HASHTAGS))
        .slice(0, 3)
        .map(tag => ({id: tag.id, value: tag.name})),
      hidden: false,
    },
    blocks: [
      ...paragraphs.slice(0, 2),
      first,
      {type: 'numeric_list', value: pick(random, texts.steps)},
      paragraphs[2],
      ...(random() < 0.7 ? [optional[0]] : []),
      {type: 'quote', value: {quote, author}},
      second,
      ...paragraphs.slice(3, 5),
      {type: 'marked_list', value: pick(random, texts.points)},
      ...(random() < 0.25 ? [optional[1]] : []),
    ],
  };
}
