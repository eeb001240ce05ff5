import type {NewsSource, NewsSources} from '#/types/news';
import {ar} from './texts/ar';
import {de} from './texts/de';
import {en} from './texts/en';
import {es} from './texts/es';
import type {NewsTexts} from './texts/form';
import {ru} from './texts/ru';
import {MINUTE} from '../times';

/** What is written in each language, and how many seconds pass between two articles. */
export const editions: Record<string, {texts: NewsTexts; interval: number}> = {
  en: {texts: en, interval: 45 * MINUTE},
  de: {texts: de, interval: 60 * MINUTE},
  ru: {texts: ru, interval: 45 * MINUTE},
  es: {texts: es, interval: 60 * MINUTE},
  ar: {texts: ar, interval: 60 * MINUTE},
};
export const newsLanguages = Object.keys(editions);

type Source = Pick<NewsSource, 'id' | 'domain' | 'langCode'>;

/** A language's hundreds of ids belong to its web sites. */
export const webSources: Source[] = newsLanguages.flatMap((langCode, index) =>
  editions[langCode].texts.sources.map((domain, at) => ({id: (index + 1) * 100 + at, domain, langCode})),
);

export const twitterSources: Source[] = [
  '@onchain_olive',
  '@blockbirder',
  '@satoshis_aunt',
  '@chart_and_tea',
  '@defi_dora',
  '@quiet_hodler',
  '@gas_watcher',
  '@tokentilda',
].map((domain, at) => ({id: 900 + at, domain, langCode: 'en'}));

export const sourceLogo = (host: string, id: number) => `${host}/pictures/sources/${id}.png`;

/** What the personal feed can be made of. */
export function newsSources(host: string): Required<NewsSources> {
  const withLogo = (source: Source): NewsSource => ({...source, logo: sourceLogo(host, source.id)});
  return {web: webSources.map(withLogo), twitter: twitterSources.map(withLogo)};
}
