/** A picture to draw: its size in pixels and the inside of its SVG, in coordinates of `viewBox` or of that size. */
export type Drawing = {width: number; height: number; viewBox?: string; drawing: string};

/** Drawings by the file they become, below `src/images`. */
export type Drawings = Record<string, Drawing>;

export const svgOf = ({width, height, viewBox = `0 0 ${width} ${height}`, drawing}: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${drawing}</svg>`;
