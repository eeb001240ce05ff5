import type {TextStyle} from 'react-native';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {utils} from '#/utils';

/** Lets a text begin where the layout does; an Arabic one may begin with a Latin name. */
export const writtenLike = (text: string): TextStyle => ({
  ...leadingEdge(),
  ...(utils.isArabicText(text) && {writingDirection: 'rtl'}),
});
