/*
 * From right to left the browser counts below zero: 40 becomes -40.
 */
import {isRTL} from './layoutDirection';
import type * as phone from './scrollFromStart';

export const scrollFromStart: typeof phone.scrollFromStart = (view, {offset, animated}) =>
  view?.scrollTo({x: isRTL() ? -offset : offset, animated});
