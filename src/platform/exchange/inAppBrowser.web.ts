import type * as phone from './inAppBrowser';
import {onLink} from './incomingLinks.web';
import {setOpenedPage} from './openedPage';

const LOOK_AGAIN = 500;

function openWindow(address: string) {
  if (!/^https?:\/\//i.test(address)) throw new Error('Not the address of a web page');
  const page = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser lets no window open');
  setOpenedPage(page);
  return page;
}

export const openOutside: typeof phone.openOutside = async address => {
  const page = openWindow(address);
  const stopListening = onLink(() => {
    page.close();
    stopListening();
  });
};

/** Opens the page in a window of its own, until it is closed or sends a link. */
export const openInApp: typeof phone.openInApp = async address => {
  const page = openWindow(address);
  await new Promise<void>(resolve => {
    const end = () => {
      clearInterval(timer);
      stopListening();
      resolve();
    };
    const stopListening = onLink(() => {
      page.close();
      end();
    });
    // A window tells nobody that it was closed.
    const timer = setInterval(() => page.closed && end(), LOOK_AGAIN);
  });
};
