import type {TextStyle} from 'react-native';
import type {ThemeKey} from './theme';

type ColorField = Extract<keyof TextStyle, 'color' | `${string}Color`>;

/** One named style: sizes at font scale 1, colours as theme keys. */
export type StyleRecord = Omit<TextStyle, ColorField> & {
  [K in ColorField]?: ThemeKey | 'transparent';
} & {
  /** Caps the scaled font size. */
  maxFontSize?: number;
};

/** The styles of a component; a colour that the theme lacks doesn't compile. */
export const styleTable = <K extends string>(table: Record<K, StyleRecord>): Record<K, StyleRecord> => table;
