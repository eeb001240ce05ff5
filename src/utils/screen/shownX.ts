type Measured = {pageX: number; width: number};

/**
 * How far from the left edge of the screen something measured lies, in points. Measuring can overlook how far a pager
 * has turned, and then gives a place that is whole pages away.
 */
export const shownX = ({pageX, width}: Measured, screenWidth: number) =>
  pageX - Math.floor((pageX + width / 2) / screenWidth) * screenWidth;
