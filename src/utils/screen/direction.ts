import {isRTL} from '#/platform/drawing/layoutDirection';

/** Whether horizontal lists are drawn inverted. */
export const invertScrollview = isRTL;

/** Where the page or tab of an index is drawn. */
export const invertIndexRTL = (count: number, index: number) => (isRTL() ? count - index - 1 : index);

export const oppositeRTLIndex = (count = 1, index = 0) => invertIndexRTL(count, index);
