/** The keys of the tabs. */
export const BOOKMARKS = 0;
export const PICTURE = 1;
export const MY = 2;
export const ALL = 3;

/** Where the platform opens at first, and for guests. */
export const HOME = 1;

/** How the reports name the tabs. */
export const categories = {
  [BOOKMARKS]: 'Favorites',
  [PICTURE]: 'Picture of the day',
  [MY]: 'My selvar',
  [ALL]: 'All posts',
};
