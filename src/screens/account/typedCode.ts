/** One digit for each cell, or an empty text. */
export type Cells = readonly [string, string, string, string];

export const emptyCells: Cells = ['', '', '', ''];

/** What typing a text into a cell makes of all; nothing when it holds more than digits. */
export function typeInto(cells: Cells, index: number, text: string): Cells | null {
  if (/\D/.test(text)) return null;
  return cells.map((cell, at) => (at === index ? text.slice(0, 1) : cell)) as unknown as Cells;
}

/** The cell to go to after that: onwards with a digit, back without one. */
export const nextCell = (index: number, text: string) => Math.min(3, Math.max(0, index + (text ? 1 : -1)));

/** The code, as soon as every cell holds a digit. */
export const codeOf = (cells: Cells) => (cells.every(Boolean) ? cells.join('') : null);

const twoDigits = (n: number) => String(n).padStart(2, '0');

export const clock = (seconds: number) => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
