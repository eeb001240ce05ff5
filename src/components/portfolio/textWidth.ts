const narrow = /[.,:'’\s\u00A0-]/g;
/** The widths of digits and of separators, in parts of the font size. */
const DIGIT = 0.66;
const SEPARATOR = 0.3;

/** About how wide a figure is drawn, a little too wide rather than too narrow. */
export function textWidth(text: string, fontSize: number) {
  const separators = text.match(narrow)?.length ?? 0;
  return fontSize * ((text.length - separators) * DIGIT + separators * SEPARATOR);
}
