import type {Drawing} from './glyph';
import {brand} from './glyphs/brand';
import {control} from './glyphs/control';
import {editor} from './glyphs/editor';
import {illustrations} from './glyphs/illustrations';
import {market} from './glyphs/market';
import {people} from './glyphs/people';
import {reading} from './glyphs/reading';
import type {IconName} from './names';

type Files = [
  typeof control,
  typeof reading,
  typeof market,
  typeof people,
  typeof editor,
  typeof illustrations,
  typeof brand,
];
/** The names that a file draws although one before it did. */
type DrawnTwice<Left, Seen = never> = Left extends [infer File, ...infer Rest]
  ? (keyof File & Seen) | DrawnTwice<Rest, Seen | keyof File>
  : never;

/** The drawing of each name; one that is missing, or stands in two files, doesn't compile. */
export const iconTable: Record<IconName, Drawing> & Record<DrawnTwice<Files>, never> = {
  ...control,
  ...reading,
  ...market,
  ...people,
  ...editor,
  ...illustrations,
  ...brand,
};
