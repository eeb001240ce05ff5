// The keys of the news lists that are no rubric. They are stored and sent, so they never change.

/** The tabs that the app makes itself. */
export const BOOKMARKS = -4000;
export const FEED = -1000;
export const LATEST_TAB = -5000;

/** Lists of the server. The latest news have no tab of their own: they stand in `LATEST_TAB`, below the hot ones. */
export const HOT = 0;
export const LATEST = -1;
export const DISCUSSED = -4;

/** Stands for articles outside of the tabs: search results and related news. */
export const NO_TAB = -2000;

/** Under these keys the server sends the icons of the feed and, behind those of the rubrics, of the news settings. */
export const FEED_ICON = -3;
export const SETTINGS_ICON = -6;
