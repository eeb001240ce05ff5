/**
 * Whether a text may be the link of an article: an optional "http://" or "https://", a name with a dot inside, and at
 * least two further characters of an address. Each character is looked at once, however long the text is.
 */
export const isArticleLink = (text: string) =>
  /^(?:https?:\/\/)?[\w.-][\w-]*\.[\w.-][\w\-.~:/?#[\]@!$&'()*+,;=]+$/.test(text);
