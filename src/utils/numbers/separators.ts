export type Separators = {thousandsSeparator: string; decimalPartSeparator: string};

const NO_BREAK_SPACE = '\u00A0';
const spaced: Separators = {thousandsSeparator: NO_BREAK_SPACE, decimalPartSeparator: ','};
const commas: Separators = {thousandsSeparator: ',', decimalPartSeparator: '.'};
const separators: Record<string, Separators> = {
  english: commas,
  spanish: commas,
  german: {thousandsSeparator: '.', decimalPartSeparator: ','},
};

/** The separators of a language, which goes by its analytics name; spaced ones for an unknown one. */
export const separatorsIn = (language: string): Separators => separators[language] ?? spaced;

/** Groups the integer part by threes and writes the fraction behind the decimal separator. */
export function thousandsFormatter({
  num,
  thousandsSeparator,
  decimalPartSeparator,
}: {num: number | string} & Separators): string {
  const [whole, fraction] = String(num).split('.');
  const grouped = whole.length > 3 ? whole.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator) : whole;
  return fraction ? grouped + decimalPartSeparator + fraction : grouped;
}
