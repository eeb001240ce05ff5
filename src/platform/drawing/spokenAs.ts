/** Lets a screen reader say a text in other words than it is written in. */
export const spokenAs = (words: string): {'aria-label': string; role?: 'img'} => ({'aria-label': words});
