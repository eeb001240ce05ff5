/** An interface language in upper case. The server may offer others than those with a built-in table. */
export type LangCode = 'RU' | 'EN' | 'DE' | 'ES' | 'AR' | (string & {});

/** The texts in use by key. The server may add keys, and a language without a built-in table may lack some. */
export type TranslationTable = Partial<Record<string, string>>;
