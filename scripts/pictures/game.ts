import type {Drawings} from './drawing';

/** The pictures of the points game. */
export const gamePictures: Drawings = {};
