import type * as phone from './typing';

/** The browser doesn't tell of its keyboard, but of the field that the keys go to. */
export const isTyping: typeof phone.isTyping = () =>
  Boolean(document.activeElement?.matches('input, textarea'));
