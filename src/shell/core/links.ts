import type {DialogRequest} from '#/components/dialog';
import {onLink} from '#/platform/exchange/incomingLinks';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';

/** The game that a link has asked for before the consent: nothing may cover that, or lead past it. */
let held: DialogRequest | null = null;

function openNowOrHold(request: DialogRequest) {
  if (store.getState().app.agreed) openDialog(request);
  else held = request;
}

/** The user has agreed, and gets what he had followed a link for. */
export function openHeldLink() {
  if (held) openDialog(held);
  held = null;
}

/** The first run of letters behind "://" that a "/" closes. */
const hostOf = (link: string) => /:\/\/([a-z]+)(?=\/)/i.exec(link)?.[1];

function follow(link: string) {
  const host = hostOf(link);
  if (host === 'oauth' && store.getState().app.agreed) void utils.oauthDeeplinking(link);
  if (host === 'farming') utils.farmingDeeplinking(link, openNowOrHold);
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
