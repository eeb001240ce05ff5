import {onLink} from '#/platform/exchange/incomingLinks';
import {utils} from '#/utils';

/** Follows the link that launched the app, and each that reaches it later. */
export const followLinks = () =>
  onLink(link => {
    if (new URL(link).host === 'oauth') void utils.oauthDeeplinking(link);
  });
