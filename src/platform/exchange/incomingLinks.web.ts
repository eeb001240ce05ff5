import type * as phone from './incomingLinks';

/** A browser hands no links over: the address of the page is none of the app's own. */
export const onLink: typeof phone.onLink = () => () => {};
