import type {Drawings} from '../drawing';
import {backgrounds} from './backgrounds';
import {signs} from './signs';

/** The pictures of the points game. */
export const gamePictures: Drawings = {...backgrounds, ...signs};
