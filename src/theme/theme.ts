/** The colour ("#" optional, three or six digits) with an opacity in percent. */
export function hex2rgba(hex: string, opacity: number): string {
  const short = hex.replace('#', '');
  // Three digits are written twice each: `F0A` becomes `FF00AA`. Six pass unchanged.
  const digits = short.length === 3 ? short.replace(/./g, '$&$&') : short;
  // Reads the red, green and blue pairs as hex: `2F3C42` gives 47, 60 and 66. Text such as
  // `transparent` would give NaN, so callers must pass real hex digits.
  const channels = [0, 2, 4].map(at => parseInt(digits.slice(at, at + 2), 16));
  return `rgba(${channels.join()},${opacity / 100})`;
}

/** Every colour by its meaning: light mode first, dark mode second. */
const palette = {
  white: ['#FFFFFF', '#FFFFFF'],
  defaultBackground: ['#FFFFFF', '#191C1E'],
  defaultIcon: ['#2F3C42', '#FFFFFF'],
  defaultText: ['#FFFFFF', '#FFFFFF'],
  defaultHeader: ['#2F3C42', '#191C1E'],
  newsHeader: ['#37474F', '#FFFFFF'],
  qvDark: ['#2F3C42', '#2F3C42'],
  qvLight: ['#B4C5CE', '#B4C5CE'],
  qvYellow: ['#FFE600', '#FFE600'],
  qvMedium: ['#718187', '#718187'],
  qvYellowBright: ['#FFF27F', '#FFF27F'],
  checkbox: [
    {checked: '#FFE600', unchecked: '#2F3C42'},
    {checked: '#FFE600', unchecked: '#718187'},
  ],
  lightGrey: ['#B6C5CF', '#B6C5CF'],
  icon: [
    {active: '#2F3C42', default: '#B4C5CE'},
    {active: '#FFFFFF', default: '#718187'},
  ],
  qvGreen: ['#34C800', '#34C800'],
  qvOrange: ['#EB8F00', '#EB8F00'],
  qvRed: ['#E05353', '#E05353'],
  textWhite: ['#FFFFFF', '#FFFFFF'],
  inputPlaceholder: ['#718187', '#718187'],
  link: ['#0085FF', '#0085FF'],
  black: ['#000000', '#000000'],
  pinnedCard: ['#D7DFE2', '#24292C'],
  dark_yellow: ['#2F3C42', '#FFE600'],
  dark_white: ['#2F3C42', '#FFFFFF'],
  dark_medium: ['#2F3C42', '#718187'],
  dark_light: ['#2F3C42', '#B4C5CE'],
  medium_white: ['#718187', '#FFFFFF'],
  light_grey_dark: ['#B6C5CF', '#2F3C42'],
  default_bg_dark: ['#FFFFFF', '#2F3C42'],
  default_dark_grey: ['#FFFFFF', '#2B3439'],
  pale_grey_darker: ['#F1F1F1', '#2B3439'],
  medium_light: ['#718187', '#B4C5CE'],
  contentBackground: ['#FFFFFF', '#202223'],
  separator: ['#E2E6E9', hex2rgba('#B4C5CE', 30)],
  qvGraphite: ['#2F3C42', '#2F3C42'],
  white_dark: ['#FFFFFF', '#2F3C42'],
  qvBlue: ['#0075FF', '#0075FF'],
  qvDarker: ['#718187', '#718187'],
  dark_darker: ['#2F3C42', '#24292C'],
  qvDarker_white: ['#718187', '#FFFFFF'],
  light_medium: ['#B4C5CE', '#718187'],
  transparent_white: ['transparent', '#FFFFFF'],
  light_white: ['#B4C5CE', '#FFFFFF'],
  light_darker: ['#B4C5CE', '#24292C'],
  darkBg: ['#191C1E', '#191C1E'],
  white_black: ['#FFFFFF', '#000'],
  auth_bg: ['#E5EFF4', '#B4C5CE'],
  white_light: ['#FFFFFF', '#B4C5CE'],
  loaderBg: ['#d4d9db', '#718187'],
  farmingBg: ['#F4F1EE', '#F4F1EE'],
  farmingGreen: ['#CCFF00', '#CCFF00'],
  farmingRed: ['#F81D2A', '#F81D2A'],
  pollsGrey: ['#EEF6FA', '#718187'],
  pollsResults: ['#DBECFA', '#37474F'],
  pollsUserChoice: ['#B5F4CA', '#486150'],
} as const;

type Palette = typeof palette;
/**
 * The table of one mode at type level: `M` picks the first or second of each pair, and `as const`
 * on the palette keeps the exact literals.
 */
type Mode<M extends 0 | 1> = {readonly [K in keyof Palette]: Palette[K][M]};

/**
 * `Object.fromEntries` forgets which key has which value, so the cast restores it. For index 1,
 * `dark_medium` ends up as `#718187`.
 */
const mode = <M extends 0 | 1>(index: M) =>
  Object.fromEntries(Object.entries(palette).map(([key, pair]) => [key, pair[index]])) as Mode<M>;

/**
 * Both tables are built once on load; lookups after that only choose between them.
 */
export const lightTheme = mode(0);
export const darkTheme = mode(1);

/** The keys of single colours; `checkbox` and `icon` hold a record of two. */
export type ThemeKey = {[K in keyof Palette]: Palette[K][0] extends string ? K : never}[keyof Palette];
type RecordKey = Exclude<keyof Palette, ThemeKey>;

/** The colour of a key outside a component's context, or the record of `checkbox` and `icon`. */
export function colors<K extends ThemeKey | RecordKey>({color, isDark}: {color: K; isDark: boolean}) {
  const theme = isDark ? darkTheme : lightTheme;
  // A single colour widens to `string`, so callers don't depend on its literal value; the other
  // keys keep the shape of their record.
  return theme[color] as K extends ThemeKey ? string : Mode<0 | 1>[K];
}

/**
 * Looks at the value alone, not at the field it came from: `black` is a key and counts, `red`
 * isn't. `hasOwn` keeps inherited names such as `toString` from matching.
 */
const isThemeKey = (value: unknown): value is ThemeKey =>
  typeof value === 'string' && Object.hasOwn(palette, value);

type ThemeRequest = {type: 'theme'; key: ThemeKey};

/** The style record with the current mode's colours in place of the theme keys. */
export function injectTheme<S extends object>({
  styles,
  callback,
}: {
  styles?: S | null;
  callback: (request: ThemeRequest) => string;
}): S {
  // Only the top level is searched: nested objects and arrays, such as `transform`, are passed on
  // as they are. Null or undefined styles give an empty record.
  const entries = Object.entries(styles ?? {}).map(([field, value]) => [
    field,
    isThemeKey(value) ? callback({type: 'theme', key: value}) : value,
  ]);
  // A new object on each call: the given styles aren't changed, and a caller that needs a stable
  // reference must keep the result.
  return Object.fromEntries(entries) as S;
}

const faces: Record<number, [ordinary: string, display: string]> = {
  300: ['Inter-Thin', 'Oswald-Light'],
  400: ['Inter-Regular', 'Oswald-Regular'],
  500: ['Inter-Medium', 'Oswald-Medium'],
  600: ['Inter-SemiBold', 'Oswald-SemiBold'],
  700: ['Inter-Bold', 'Oswald-Bold'],
  900: ['Inter-Black', 'Inter-Black'],
};

/** The font face of a weight. Only weight 600 has an italic one. */
export function font(weight: number, display = false, italic = false): string {
  // Comes before the table, so it also wins over `display`: `font(600, true, true)` is Inter, not
  // Oswald.
  if (weight === 600 && italic) return 'Inter-SemiBoldItalic';
  // A weight without a row, such as 800, falls back to `Inter-Regular` even with `display` set;
  // italic has no effect here.
  return faces[weight]?.[display ? 1 : 0] ?? 'Inter-Regular';
}
