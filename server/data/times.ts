// In seconds, like all times of the server.
export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const MONTH = 30 * DAY;

/** 1 January 2020: news and posts are numbered from then on, so that each keeps its id over restarts. */
export const FIRST_TIME = 1_577_836_800;
