import {settings} from '#/settings';
import {store} from '#/store/store';

/** The device's public IPv4 address, once a lookup has found it. */
export let userIp: string | null = null;

/** The body of an answer, asked for outside the clients; null when the request fails or takes too long. */
export async function fetchWithTimeLimit(
  address: string,
  {timeLimit = 10_000, headers}: {timeLimit?: number; headers?: Record<string, string>} = {},
) {
  const handle = new AbortController();
  const timer = setTimeout(() => handle.abort(), timeLimit);
  try {
    const answer = await fetch(address, {signal: handle.signal, headers});
    return answer.ok ? await answer.text() : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}

const isAddress = (text: string) =>
  /^\d{1,3}(\.\d{1,3}){3}$/.test(text) && text.split('.').every(part => +part <= 255);

export async function getUserIP(force = false) {
  if (userIp && !force) return userIp;
  const lookup = store.getState().app.init_response_data?.ip_endpoint || settings.addressLookupUrl;
  const found = (await fetchWithTimeLimit(lookup))?.trim();
  if (found && isAddress(found)) userIp = found;
  return userIp;
}

/** "1.2.3.4" as one number; 0 without an address. */
export const ip2long = (address?: string | null) =>
  address ? address.split('.').reduce((sum, part) => sum * 256 + Number(part), 0) : 0;

/** The device's address as requests carry it; nothing while it isn't known. */
export async function knownAddress(): Promise<{ip2long?: number}> {
  const address = await getUserIP();
  return address ? {ip2long: ip2long(address)} : {};
}
