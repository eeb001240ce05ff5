import type {Glyph} from './glyph';
import {brand} from './glyphs/brand';
import {control} from './glyphs/control';
import {editor} from './glyphs/editor';
import {illustrations} from './glyphs/illustrations';
import {market} from './glyphs/market';
import {people} from './glyphs/people';
import {reading} from './glyphs/reading';
import type {IconName} from './names';

/** The drawing of each name; one that is missing, or stands twice in other files, doesn't compile. */
export const iconTable: Record<IconName, Glyph> = {
  ...control,
  ...reading,
  ...market,
  ...people,
  ...editor,
  ...illustrations,
  ...brand,
};
