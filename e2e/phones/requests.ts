/** The two ways in which the app reaches the network. */
import type {Platform} from './nativeSources';
import {SharedObject} from './expoObjects';
import type {Network, Request} from './network';
import type {ScriptContext} from './scriptContext';

/**
 * Only `string` is read from a body; a body without it goes out as undefined.
 */
type Body = {string?: string};

/** React Native's module behind XMLHttpRequest; it tells of a request's progress by events. */
export function createNetworking(
  platform: Platform,
  network: Network,
  emit: (event: string, content: unknown) => void,
) {
  // Holds the handle that aborts each request under way, by id. Once `send` has removed an entry,
  // `abortRequest` finds nothing under that id and does nothing.
  const running = new Map<number, AbortController>();
  // Counts ids only where the caller brings none: the first is 1. On Android the caller passes its
  // own id, and this stays 0.
  let latest = 0;

  async function send(id: number, request: Request) {
    const handle = new AbortController();
    running.set(id, handle);
    try {
      const {status, headers, content} = await network.ask(request, handle.signal);
      // One answer gives three events in this order: status and headers, then the whole content as
      // one text, then the end with null for "no error". All carry the id, by which the receiver
      // tells requests apart.
      emit('didReceiveNetworkResponse', [id, status, Object.fromEntries(headers), request.url]);
      emit('didReceiveNetworkData', [id, content.toString()]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      // A failure after an abort is kept quiet. Any other ends the request with the error's text
      // in place of null.
      if (!handle.signal.aborted) emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
    running.delete(id);
  }

  return {
    sendRequest:
      platform === 'android'
        ? (method: string, url: string, id: number, headers: [string, string][], data?: Body) =>
            void send(id, {method, url, headers: Object.fromEntries(headers), body: data?.string})
        : ({data, ...request}: Request & {data?: Body}, tellId: (id: number) => void) => {
            const id = ++latest;
            // The id is told before the request begins, so that no event can come with an id the
            // caller doesn't know yet.
            tellId(id);
            void send(id, {...request, body: data?.string});
          },
    abortRequest: (id: number) => running.get(id)?.abort(),
  };
}

/** Expo's classes behind `fetch`. */
export function fetchClasses(network: Network, script: ScriptContext) {
  class NativeResponse extends SharedObject {
    /**
     * Empty until `start` has its answer: till then the status is undefined, the headers are an
     * empty list and the buffer has no bytes.
     */
    answer?: Awaited<ReturnType<Network['ask']>>;
    get status() {
      return this.answer?.status;
    }
    get _rawHeaders() {
      return script.own([...(this.answer?.headers ?? [])]);
    }
    text() {
      return script.resolved(this.answer?.content.toString());
    }
    arrayBuffer() {
      // The bytes are copied with the script's own Uint8Array, as a buffer of Node's would fail an
      // `instanceof` check inside the script.
      return script.resolved(script.global.Uint8Array.from(this.answer?.content ?? []).buffer);
    }
  }

  class NativeRequest extends SharedObject {
    #handle = new AbortController();
    constructor(public response: NativeResponse) {
      super();
    }
    start(
      url: string,
      {method, headers}: {method: string; headers: [string, string][]},
      body?: Uint8Array<ArrayBuffer>,
    ) {
      const request = {url, method, headers: Object.fromEntries(headers), body};
      // The answer is stored before the promise resolves, so whoever awaits `start` can read the
      // response at once. A failed request rejects it and leaves the response empty.
      const asked = network.ask(request, this.#handle.signal).then(answer => {
        this.response.answer = answer;
      });
      return script.resolved(asked);
    }
    cancel() {
      this.#handle.abort();
    }
  }
  return {NativeResponse, NativeRequest};
}
