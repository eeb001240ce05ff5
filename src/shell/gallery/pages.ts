import type {ComponentType} from 'react';
import {Basics} from './basics';
import {Drawings} from './drawings';
import {Frames} from './frames';
import {Paging} from './paging';

/** The gallery's pages by the name that stands in the address. */
export const pages: Record<string, ComponentType> = {
  drawings: Drawings,
  basics: Basics,
  frames: Frames,
  paging: Paging,
};
