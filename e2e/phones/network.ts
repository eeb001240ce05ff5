import type {Device} from './device';

export type Request = {method: string; url: string; headers: Record<string, string>; data?: {string?: string}};

/** Tells the app of a request's progress: an event's name and its values behind the request's id. */
type Tell = (event: string, ...values: unknown[]) => void;

/** The phone's network: the development servers' usual addresses lead to those of this test. */
export function createNetwork(device: Device, servers: Record<string, string>) {
  const running = new Map<number, AbortController>();

  const route = (url: string) => {
    const usual = Object.keys(servers).find(address => url.startsWith(address));
    if (!usual) throw new Error(`The app asks a server that isn't ours: ${url}`);
    return servers[usual] + url.slice(usual.length);
  };

  return {
    async send(id: number, {method, url, headers, data}: Request, tell: Tell) {
      const handle = new AbortController();
      running.set(id, handle);
      const address = route(url);
      try {
        if (!device.isOnline) throw new Error('There is no connection.');
        const answer = await fetch(address, {method, headers, body: data?.string || undefined, signal: handle.signal});
        const text = await answer.text();
        tell('didReceiveNetworkResponse', answer.status, Object.fromEntries(answer.headers), url);
        tell('didReceiveNetworkData', text);
        tell('didCompleteNetworkResponse', null);
      } catch (error) {
        if (!handle.signal.aborted) tell('didCompleteNetworkResponse', String(error), false);
      } finally {
        running.delete(id);
      }
    },
    abort: (id: number) => running.get(id)?.abort(),
    close: () => running.forEach(handle => handle.abort()),
  };
}
export type Network = ReturnType<typeof createNetwork>;
