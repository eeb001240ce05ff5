/** One text in English, German, Spanish and Arabic; in Russian too where the app's own text is missing or English. */
export type ServerText = [en: string, de: string, es: string, ar: string, ru?: string];

export type ServerTexts = Record<string, ServerText>;
