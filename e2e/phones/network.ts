/*
 * Lets the app reach nothing but the servers it was given: `route` swaps a known prefix for the
 * test's own address and refuses any other. All requests share the `ending` controller, so `close`
 * breaks off those under way and makes later ones fail.
 */
import type {Device} from './device';

export type Request = {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string | Uint8Array<ArrayBuffer>;
};

/** The phone's network: the development servers' usual addresses lead to those of this test. */
export function createNetwork(
  device: Device,
  servers: Record<string, string>,
  onError: (error: unknown) => void,
) {
  const ending = new AbortController();

  function route(url: string) {
    for (const [usual, here] of Object.entries(servers)) {
      // The servers' answers name the address that they were asked by.
      if (url.startsWith(here)) return url;
      // A usual `U/` that leads to `H/` turns `U/a?b=1` into `H/a?b=1`, so both must end alike.
      if (url.startsWith(usual)) return here + url.slice(usual.length);
    }
    const error = new Error(`The app asks a server that isn't ours: ${url}`);
    // Reported as well as thrown, since the app may catch the rejection.
    onError(error);
    throw error;
  }

  return {
    async ask({method, url, headers, body}: Request, signal: AbortSignal) {
      const address = route(url);
      if (!device.isOnline) throw new Error('There is no connection.');
      const answer = await fetch(address, {
        method,
        headers,
        body: body || undefined,
        signal: AbortSignal.any([signal, ending.signal]),
      });
      return {
        status: answer.status,
        headers: answer.headers,
        content: Buffer.from(await answer.arrayBuffer()),
      };
    },
    close: () => ending.abort(),
  };
}
export type Network = ReturnType<typeof createNetwork>;
