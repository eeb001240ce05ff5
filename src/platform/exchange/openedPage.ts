let opened: unknown = null;

/** Remembers the browser window that the app has opened last; only that one may send it links. */
export const setOpenedPage = (page: unknown) => void (opened = page);

export const isOpenedPage = (sender: unknown) => Boolean(sender) && sender === opened;
