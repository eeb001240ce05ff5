/*
 * Makes the browser stop a vertical list with a row centred.
 */
import type * as phone from './snapping';

export const snapping = {
  list: {scrollSnapType: 'y mandatory'},
  row: {scrollSnapAlign: 'center'},
} as unknown as typeof phone.snapping;
