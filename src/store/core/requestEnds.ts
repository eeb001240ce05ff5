/**
 * How a request ended: the server accepted it, refused it (or could not be reached), or it was dropped because a newer
 * one of its kind took its place.
 */
export type RequestEnd = 'accepted' | 'refused' | 'dropped';

// The flags of a slice are shared by all screens that lie on the stack; only the action itself belongs to one of them.
const listeners = new WeakMap<object, ((end: RequestEnd) => void)[]>();

/** Tells the end of the request that this very action starts; to be called before it is dispatched. */
export const onRequestEnd = (action: object, listener: (end: RequestEnd) => void) =>
  void listeners.set(action, [...(listeners.get(action) ?? []), listener]);

/** The root worker's side. An end is told once, also when a listener fails. */
export function tellRequestEnd(action: object, end: RequestEnd) {
  const told = listeners.get(action);
  listeners.delete(action);
  told?.forEach(listener => listener(end));
}
