/*
 * Holds the names and icons of the news tabs. One table of names serves both the translated list
 * of rubrics and the English names that news items carry, so the two agree. The icons are drawn as
 * SVG paths, wrapped by logoOf and turned into data addresses once, when the module loads. Names
 * are found by rubric key, icons by number.
 */
import type {Rubric} from '#/types/init';
import {rubricIds} from './articles';

/**
 * A name by lower-case language code. The type doesn't demand any language, but en has to be
 * there: it is the fallback and the source of nameEn.
 */
type Names = Record<string, string>;

/**
 * The order of the rows is the order in which rubricsIn lists them. The key's type rejects a
 * rubric that rubricIds doesn't know, but a rubric left out here goes unnoticed by the compiler.
 */
const names: [keyof typeof rubricIds, Names][] = [
  ['bitcoin', {en: 'Bitcoin', de: 'Bitcoin', ru: 'Биткоин', es: 'Bitcoin', ar: 'بيتكوين'}],
  ['altcoins', {en: 'Altcoins', de: 'Altcoins', ru: 'Альткоины', es: 'Altcoins', ar: 'العملات البديلة'}],
  ['exchanges', {en: 'Exchanges', de: 'Börsen', ru: 'Биржи', es: 'Bolsas', ar: 'المنصات'}],
  ['regulation', {en: 'Regulation', de: 'Recht', ru: 'Право', es: 'Regulación', ar: 'التنظيم'}],
  ['defi', {en: 'DeFi', de: 'DeFi', ru: 'DeFi', es: 'DeFi', ar: 'التمويل اللامركزي'}],
  ['mining', {en: 'Mining', de: 'Mining', ru: 'Майнинг', es: 'Minería', ar: 'التعدين'}],
  ['games', {en: 'Games & NFT', de: 'Spiele & NFT', ru: 'Игры и NFT', es: 'Juegos y NFT', ar: 'الألعاب'}],
  ['security', {en: 'Security', de: 'Sicherheit', ru: 'Безопасность', es: 'Seguridad', ar: 'الأمان'}],
  ['twitter', {en: 'Twitter', de: 'Twitter', ru: 'Twitter', es: 'Twitter', ar: 'Twitter'}],
];

/**
 * Looked up by rubric key, not by id: games gives "Games & NFT".
 */
export const englishRubricNames = Object.fromEntries(names.map(([key, {en}]) => [key, en]));

/**
 * For "de" the third entry is named "Börsen" with "Exchanges" as nameEn. A language without a
 * column, such as "fr", gets the English name in both.
 */
export const rubricsIn = (language: string): Rubric[] =>
  names.map(([key, name]) => ({id: rubricIds[key], name: name[language] ?? name.en, nameEn: name.en}));

/** Lines of 2 in a box of 24. */
const drawings: Record<number, string> = {
  // The settings at the end of the bar, my feed, most discussed, latest, hot.
  [-6]: 'M4 7h9M17 7h3M4 17h3M11 17h9M15 4.5v5M9 14.5v5',
  [-4]: 'M4 5h16v11h-9l-4 4v-4H4zM8 9h8M8 12h5',
  [-3]: 'M5 19a1 1 0 1 0 0-2 1 1 0 0 0 0 2M4 11a9 9 0 0 1 9 9M4 4a16 16 0 0 1 16 16',
  [-1]: 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18M12 7v5l3.5 2',
  0: 'M12 21c4 0 6.5-2.7 6.5-6.3 0-5-4.5-6.2-4.7-11.7-3.3 1.7-4.8 4.7-4.4 7.7-1-.4-1.7-1.3-1.9-2.5C6.2 10 5.5 12.3 5.5 14.7 5.5 18.3 8 21 12 21z',
  1: 'M8 5v14M8 5h5.5a3.5 3.5 0 0 1 0 7H8h6.5a3.5 3.5 0 0 1 0 7H8M10.5 2.5V5M10.5 19v2.5M14 2.5V5M14 19v2.5',
  2: 'M9 15a6 6 0 1 0 0-12 6 6 0 0 0 0 12M17.4 9.5A6 6 0 1 1 9.5 17.8',
  3: 'M4 8h15l-4-4M20 16H5l4 4',
  4: 'M12 4v16M8 20h8M5 7l7-2 7 2M5 7l-3 7h6zM19 7l-3 7h6z',
  5: 'M12 3l8 4.5v9L12 21l-8-4.5v-9zM12 12l8-4.5M12 12v9M12 12L4 7.5',
  6: 'M4 20L14.5 9.5M8 4c5-.5 11.5 5.5 12 12-1.5-3-3.5-5-5.5-6.5C13 7.5 11 5.5 8 4z',
  7: 'M7 8h10a5 5 0 0 1 5 5v1a3.5 3.5 0 0 1-6.3 2H8.3A3.5 3.5 0 0 1 2 14v-1a5 5 0 0 1 5-5M7.5 10.5v4M5.5 12.5h4M16.5 12.5h.1',
  8: 'M12 3l8 3v6c0 4.5-3.2 7.5-8 9-4.8-1.5-8-4.5-8-9V6zM9 12l2.2 2.2L15.5 10',
  13: 'M4 12c3 0 4-6 8-6 3 0 4 2 4 3.5l4 1.5-4 .8C15 17 11 20 4 18c2 0 3.5-.7 4.5-1.7C5.5 16 4 14 4 12z',
};

/**
 * Only the stroke is drawn and nothing is filled, so a path has to describe lines, not areas. It
 * goes into a double-quoted attribute as it is and must not contain such a quote.
 */
const logoOf = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="#5B6478" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>`;

/** The tabs' icons as data addresses. */
export const rubricLogos: Record<number, string> = Object.fromEntries(
  Object.entries(drawings).map(([key, path]) => [
    key,
    `data:image/svg+xml;base64,${Buffer.from(logoOf(path)).toString('base64')}`,
  ]),
);
