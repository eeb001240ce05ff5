import type * as phone from './firstMetrics';

// Few browsers have insets, and those tell them a moment later.
export const firstMetrics: typeof phone.firstMetrics = {
  frame: {x: 0, y: 0, width: window.innerWidth, height: window.innerHeight},
  insets: {top: 0, bottom: 0, left: 0, right: 0},
};
