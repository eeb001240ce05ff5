/*
 * Announces nothing from here and leaves the usual time unchanged.
 */
import type * as phone from './screenReader';

export const announce: typeof phone.announce = () => {};

export const timeToRead: typeof phone.timeToRead = async usual => usual;
