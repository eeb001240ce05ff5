import {settings} from '#/settings';
import {fetchWithTimeLimit} from './address';
import {injectRequestProtection} from './signature';

const TIME_LIMIT = 20_000;

/**
 * The body of an answer of the main server, null when it fails. The request goes past the client, for code that also
 * runs where there is no app to hear of a failure. `url` begins with "/", the server's address ends with it.
 */
export function signedFetch(server: string, url: string) {
  const headers = {
    Accept: 'application/json',
    'Cache-Control': 'no-cache',
    'Content-Type': 'application/json',
    'X-Auth-Token': settings.apiKey,
    'x-version': settings.versionHeader,
  };
  const signature = injectRequestProtection({method: 'GET', url, headers});
  return fetchWithTimeLimit(server + url.slice(1), {
    timeLimit: TIME_LIMIT,
    headers: {...headers, 'X-Private-Key': signature},
  });
}
