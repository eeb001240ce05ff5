import {sha1} from '@noble/hashes/legacy.js';
import {bytesToHex, utf8ToBytes} from '@noble/hashes/utils.js';

type SignedRequest = {
  method?: string;
  /** Relative, as it is sent. */
  url?: string;
  /** The body's text, as it is sent. */
  data?: string;
  headers: Record<string, string>;
};

export const currentMinute = (now = Date.now()) => Math.floor(now / 60_000);

/** The signature of a request, valid for about a minute; the servers compute the same. Empty when it can't be made. */
export function injectRequestProtection(
  {method = '', url = '', data = '', headers}: SignedRequest,
  minute = currentMinute(),
) {
  try {
    const signed = [minute, method.toUpperCase(), url, data, headers['X-Auth-Token']].join(':');
    return bytesToHex(sha1(utf8ToBytes(signed)));
  } catch {
    return '';
  }
}
