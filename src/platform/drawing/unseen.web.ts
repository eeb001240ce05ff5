import type * as phone from './unseen';

/** Browsers lay out and paint several screens around the seen one, each time that the page changes. */
export const unseen = ((height: number) => ({height, contentVisibility: 'hidden'})) as typeof phone.unseen;
