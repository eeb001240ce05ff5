import type {Drawings} from '../drawing';
import {backgrounds} from './backgrounds';
import {emblems} from './emblems';
import {signs} from './signs';

/** The pictures of the points game. */
export const gamePictures: Drawings = {...backgrounds, ...emblems, ...signs};
