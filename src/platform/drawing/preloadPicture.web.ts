/*
 * Makes the browser fetch a picture before it is drawn.
 */
import type * as phone from './preloadPicture';

export const preloadPicture: typeof phone.preloadPicture = address => {
  new Image().src = address;
};
