/** Stands in a drawing where the icon's colour goes. */
const INK = '{ink}';

export type Glyph = {
  viewBox: string;
  body: string;
  /** What the drawing says of its own size; without it, the size it is drawn at. */
  size?: {width: number; height: number};
};

/** What takes a while to put together is drawn when it is first shown. */
export type Drawing = Glyph | (() => Glyph);

export const glyph = (viewBox: string, ...shapes: string[]): Glyph => ({viewBox, body: shapes.join('')});

/** A line in the icon's colour, with round ends and corners. */
export const line = (path: string, width = 2, color = INK) =>
  `<path d="${path}" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A ring around a point. */
export const ring = (x: number, y: number, radius: number, width = 2, color = INK) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" stroke="${color}" stroke-width="${width}"/>`;

/** A solid shape; a second outline inside it is cut out. */
export const solid = (path: string, color = INK) =>
  `<path d="${path}" fill="${color}" fill-rule="evenodd" clip-rule="evenodd"/>`;

export const dot = (x: number, y: number, radius = 1, color = INK) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

export const group = (attributes: string, ...shapes: string[]) => `<g ${attributes}>${shapes.join('')}</g>`;

/** The icon's whole drawing. */
export function toSvg(drawing: Drawing, side: number, color: string) {
  const {viewBox, body, size} = typeof drawing === 'function' ? drawing() : drawing;
  const {width, height} = size ?? {width: side, height: side};
  const head = `width="${width}" height="${height}" viewBox="${viewBox}" fill="none" xmlns="http://www.w3.org/2000/svg"`;
  return `<svg ${head}>${body.replaceAll(INK, color)}</svg>`;
}
