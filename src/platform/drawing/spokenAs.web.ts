import type * as phone from './spokenAs';

/** In the browser only what has a role can have other words. */
export const spokenAs: typeof phone.spokenAs = words => ({'aria-label': words, role: 'img'});
