/** One text in all languages of the app. */
export type Texts = [en: string, de: string, ru: string, es: string, ar: string];

export const languageCodes = ['en', 'de', 'ru', 'es', 'ar'];

/** The text in this language; in English for one that we don't speak. */
export const textIn = (language: string, texts: Texts) => texts[Math.max(0, languageCodes.indexOf(language))];
