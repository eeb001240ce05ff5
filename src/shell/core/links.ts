import {onLink} from '#/platform/exchange/incomingLinks';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';

/** The first run of letters behind "://" that a "/" closes. */
const hostOf = (link: string) => /:\/\/([a-z]+)(?=\/)/i.exec(link)?.[1];

function follow(link: string) {
  const host = hostOf(link);
  if (host === 'oauth' && store.getState().app.agreed) void utils.oauthDeeplinking(link);
  if (host === 'farming') utils.farmingDeeplinking(link, openDialog);
}

/** Follows the link that launched the app, and each that reaches it later. */
export const followLinks = () =>
  onLink(link => {
    try {
      follow(link);
    } catch {
      // Anybody can write a link; a malformed one leads nowhere.
    }
  });
