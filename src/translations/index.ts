import type {LangCode} from '#/types/lang';
import {account} from './texts/account';
import {game} from './texts/game';
import {general} from './texts/general';
import {market} from './texts/market';
import {news} from './texts/news';
import {portfolio} from './texts/portfolio';
import {posts} from './texts/posts';
import {settings} from './texts/settings';
import {tips} from './texts/tips';

const texts = {
  ...general,
  ...news,
  ...market,
  ...portfolio,
  ...account,
  ...settings,
  ...tips,
  ...posts,
  ...game,
};

export type TranslationKey = keyof typeof texts;
/** The code asks for these, but only the server's dictionary may bring them. */
export type ServerKey = 'portfolioSort.byNameZA' | 'disable.pass' | 'interactions.tooFrequent';
type PluralBase<Key> = Key extends `${infer Base}.plural` ? Base : never;
/** All that has a text; one that depends on a count is asked for by its base and stored in its three forms. */
export type TextKey = TranslationKey | ServerKey | PluralBase<TranslationKey>;

/** Held by the Russian table alone. */
export type RussianKey = {
  [K in TranslationKey]: (typeof texts)[K] extends string ? K : never;
}[TranslationKey];
type BuiltInLang = Extract<LangCode, 'RU' | 'EN' | 'DE' | 'ES' | 'AR'>;

const inLanguage = (column: number) =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([key, text]) => (typeof text === 'string' ? [] : [[key, text[column]]])),
  ) as Record<Exclude<TranslationKey, RussianKey>, string>;

/** The built-in tables. Only the Russian one holds every key: the server's dictionary completes the others. */
export const translations = {
  RU: Object.fromEntries(
    Object.entries(texts).map(([key, text]) => [key, typeof text === 'string' ? text : text[0]]),
  ) as Record<TranslationKey, string>,
  EN: inLanguage(1),
  DE: inLanguage(2),
  ES: inLanguage(3),
  AR: inLanguage(4),
} satisfies Record<BuiltInLang, object>;
