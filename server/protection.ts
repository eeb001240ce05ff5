import type {FastifyRequest} from 'fastify';
import {currentMinute, injectRequestProtection} from '#/client/signature';
import {settings} from '#/settings';
import {Refusal} from './refusal';
import type {World} from './world';

declare module 'fastify' {
  interface FastifyRequest {
    /** The body's text as it came. */
    bodyText?: string;
  }
}

/** Whether a request carries its own signature of this minute or a neighbour: clocks differ, and requests travel. */
export function signatureMatches({method, url, bodyText, headers}: FastifyRequest, {now}: World) {
  const signed = {method, url, data: bodyText, headers: {'X-Auth-Token': String(headers['x-auth-token'])}};
  // The app signs with the real time, also while the server's own stands still; in browser tests both are set.
  return [currentMinute(), currentMinute(now())].some(minute =>
    [0, -1, 1].some(shift => injectRequestProtection(signed, minute + shift) === headers['x-private-key']),
  );
}

/** Refuses requests that don't come from the app. */
export function checkProtection(accessKey: string, request: FastifyRequest, world: World) {
  const {headers, url} = request;
  if (headers['x-auth-token'] !== accessKey) throw new Refusal(403, 'error.access_key', 'Wrong access key.');
  if (headers['x-version'] !== settings.versionHeader)
    throw new Refusal(403, 'error.version', 'Unknown version.');
  // The developer's test call is answered in any case: it tells whether the signature was right.
  if (!url.includes('/test-protect/') && !signatureMatches(request, world)) {
    throw new Refusal(
      403,
      'error.signature',
      "The request's signature is wrong. Is the device's clock right?",
    );
  }
}
