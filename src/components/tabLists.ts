/** What a list needs to be scrolled from outside. */
export type Scroller = {
  scrollToOffset: (to: {offset: number; animated?: boolean}) => void;
  /** Somebody reads on below its top. */
  isScrolled?: () => boolean;
};

// Each tab's screen publishes its lists here, so that a tap on the tab's icon can scroll the shown one to the top.

/** By the key of the news tab. */
export const newsRefs: Record<number, Scroller | null> = {};
export const marketCapRef: {current: Scroller | null} = {current: null};
/** By the index of the portfolio. */
export const folioRefs: Record<number, Scroller | null> = {};
export const settingsRef: {current: Scroller | null} = {current: null};
/** By the key of the posts platform's tab. */
export const selvarRefs: Record<number, Scroller | null> = {};
