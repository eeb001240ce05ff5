import type {ComponentType} from 'react';
import {Basics} from './basics';
import {Charts} from './charts';
import {CommentCards} from './commentCards';
import {Comments} from './comments';
import {Controls} from './controls';
import {Drawings} from './drawings';
import {Frames} from './frames';
import {Game} from './game';
import {Inputs} from './inputs';
import {News} from './news';
import {Paging} from './paging';
import {People} from './people';
import {Rows} from './rows';

/** The gallery's pages by the name that stands in the address. */
export const pages: Record<string, ComponentType> = {
  drawings: Drawings,
  basics: Basics,
  frames: Frames,
  inputs: Inputs,
  rows: Rows,
  people: People,
  paging: Paging,
  news: News,
  comments: Comments,
  commentCards: CommentCards,
  controls: Controls,
  charts: Charts,
  game: Game,
};
