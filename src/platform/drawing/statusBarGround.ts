import {useSyncExternalStore} from 'react';

// The app draws under the system's bars, so their colour is drawn by the app too; the system would ignore it.
let ground: string | null = null;
const listeners = new Set<() => void>();

/** Lays a colour under the clock; null clears it. */
export function setStatusBarGround(color: string | null) {
  ground = color;
  listeners.forEach(listener => listener());
}

function onChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useStatusBarGround = () => useSyncExternalStore(onChange, () => ground);
