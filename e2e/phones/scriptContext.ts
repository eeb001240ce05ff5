import {createContext, runInContext} from 'node:vm';

/** Node's engine has more than the phones': what Hermes lacks goes. */
const likeHermes = `
  for (const name of ['Atomics', 'FinalizationRegistry', 'Intl', 'Iterator', 'SharedArrayBuffer', 'WebAssembly'])
    delete globalThis[name];
  delete Array.prototype.toSorted;
  const typedArray = Object.getPrototypeOf(Uint8Array.prototype);
  for (const name of ['toReversed', 'toSorted', 'with']) delete typedArray[name];
  for (const name of ['maxByteLength', 'resizable', 'resize']) delete ArrayBuffer.prototype[name];
  delete Array.fromAsync;
  for (const type of [Object, Map]) delete type.groupBy;
  for (const name of ['try', 'withResolvers']) delete Promise[name];
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  for (const name of Object.getOwnPropertyNames(iterator)) if (name !== 'constructor') delete iterator[name];
`;

const FRAME = 16;

/**
 * An empty script engine, with nothing but the language; `timers` are what its global functions may be made of. Errors
 * that no code catches go to `onError`, and after `close` nothing runs any more.
 */
export function createScriptContext(onError: (error: unknown) => void) {
  const context = createContext({});
  const run = (code: string, filename?: string) => runInContext(code, context, {filename});
  const global = run('globalThis');
  run(likeHermes);

  const running = new Map<number, NodeJS.Timeout>();
  let isOpen = true;
  const guarded =
    (callback: (...values: unknown[]) => void) =>
    (...values: unknown[]) => {
      if (!isOpen) return;
      try {
        callback(...values);
      } catch (error) {
        onError(error);
      }
    };
  const keep = (timer: NodeJS.Timeout) => {
    // What still ran at the end may begin more.
    if (isOpen) running.set(Number(timer), timer);
    else clearTimeout(timer);
    return Number(timer);
  };
  const stop = (id: number) => {
    clearTimeout(running.get(id));
    running.delete(id);
  };
  const later = (callback: () => void, delay = 0, ...values: unknown[]) => {
    const id: number = keep(
      setTimeout(() => {
        running.delete(id);
        guarded(callback)(...values);
      }, delay),
    );
    return id;
  };

  const timers = {
    setTimeout: later,
    clearTimeout: stop,
    setInterval: (callback: () => void, delay: number, ...values: unknown[]) =>
      keep(setInterval(guarded(callback), delay, ...values)),
    clearInterval: stop,
    requestAnimationFrame: (callback: (time: number) => void) =>
      later(() => callback(performance.now()), FRAME),
    cancelAnimationFrame: stop,
    queueMicrotask: (callback: () => void) => queueMicrotask(guarded(callback)),
  };

  return {
    global,
    run,
    timers,
    later,
    /** Plain data as the engine's own: its objects are told from foreign ones. */
    own: <T>(value: T): T => (value === undefined ? value : global.JSON.parse(JSON.stringify(value))),
    resolved: (value?: unknown) => global.Promise.resolve(value),
    close() {
      isOpen = false;
      running.forEach(timer => clearTimeout(timer));
    },
  };
}
export type ScriptContext = ReturnType<typeof createScriptContext>;
