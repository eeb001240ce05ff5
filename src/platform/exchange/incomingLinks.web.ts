import type * as phone from './incomingLinks';
import {isOpenedPage} from './openedPage';

/** The way back of a page that the app has opened: a browser follows no link of the app's own kind, so it is told. */
export const onLink: typeof phone.onLink = listener => {
  const take = ({source, data}: MessageEvent<unknown>) => {
    if (isOpenedPage(source) && typeof data === 'string' && /^(com\.)?quorvin:/.test(data)) listener(data);
  };
  window.addEventListener('message', take);
  return () => window.removeEventListener('message', take);
};

/** No link starts the app in a browser. */
export const onLaterLink: typeof phone.onLaterLink = onLink;

/** A browser's page and its run end together. */
export const reportLinkOfWindow: typeof phone.reportLinkOfWindow = async () => {};
