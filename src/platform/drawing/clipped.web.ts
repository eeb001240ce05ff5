import type * as phone from './clipped';

/** What is hidden can still be scrolled to: in mirrored layouts the browser draws parts of such a view shifted. */
export const clipped = {overflow: 'clip'} as unknown as typeof phone.clipped;
