/** The kinds of objects that Expo's native side hands over. */

export type Listener = (...values: unknown[]) => void;

export class EventEmitter {
  #listeners = new Map<string, Set<Listener>>();
  addListener(event: string, listener: Listener) {
    // A set keeps a listener that is added twice for the same event only once, so one removal ends
    // it.
    const listeners = this.#listeners.get(event) ?? new Set();
    this.#listeners.set(event, listeners.add(listener));
    // Bound to the set of this moment: after `removeAllListeners` a late `remove` leaves the
    // event's newer listeners alone.
    return {remove: () => listeners.delete(listener)};
  }
  removeListener(event: string, listener: Listener) {
    this.#listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.#listeners.delete(event);
  }
  emit(event: string, ...values: unknown[]) {
    this.#listeners.get(event)?.forEach(listener => listener(...values));
  }
  listenerCount(event: string) {
    return this.#listeners.get(event)?.size ?? 0;
  }
}
export class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  release() {}
}
export class SharedRef extends SharedObject {}
