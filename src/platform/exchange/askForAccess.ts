import {openAuthSessionAsync} from 'expo-web-browser';

/**
 * Opens the page on which a service asks its user for access. Gives the link by which the page comes back, which
 * begins with `wayBack`, or null when it was closed.
 */
export async function askForAccess(address: string, wayBack: string): Promise<string | null> {
  const result = await openAuthSessionAsync(address, wayBack);
  return result.type === 'success' && result.url.startsWith(wayBack) ? result.url : null;
}
