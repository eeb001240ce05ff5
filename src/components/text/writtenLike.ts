import type {TextStyle} from 'react-native';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {utils} from '#/utils';

/** Lets a text begin where the layout does, and run like its language. */
export const writtenLike = (text: string): TextStyle => ({
  ...leadingEdge(),
  writingDirection: utils.directionOf(text),
});
