import type {Announcement} from '#/types/init';

/** What the news tab tells everybody once. It covers the screen, so a fresh server has none; tests set one. */
export const announcement = (): {current: Announcement} => ({current: {}});
