/** One text in Russian, English, German, Spanish and Arabic. */
type Everywhere = [ru: string, en: string, de: string, es: string, ar: string];

/**
 * The texts by key, in the order of the tables. A single text is Russian: the server's dictionary brings the others.
 * A key is one whole name, also when it begins like another one.
 */
export type Texts = Record<string, Everywhere | string>;
