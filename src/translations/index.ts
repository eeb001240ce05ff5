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
/** With the bases of the keys whose text depends on a count: only their three forms need to be in the tables. */
export type TextKey =
  | TranslationKey
  | (TranslationKey extends infer K ? (K extends `${infer Base}.single` ? Base : never) : never);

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
