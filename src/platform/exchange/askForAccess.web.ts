/*
 * Listens for the way back while the page's window is open; when that closes without a fitting
 * link, the answer is null.
 */
import type * as phone from './askForAccess';
import {onLink} from './incomingLinks.web';
import {openInApp} from './inAppBrowser.web';

export const askForAccess: typeof phone.askForAccess = async (address, wayBack) => {
  let back: string | null = null;
  const stopListening = onLink(link => {
    if (link.startsWith(wayBack)) back ??= link;
  });
  try {
    await openInApp(address);
  } finally {
    stopListening();
  }
  return back;
};
