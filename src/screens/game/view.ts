import {useSyncExternalStore} from 'react';
import type {GameDialog, GameScreen} from './gameProps';

/** What the game shows. It outlives the drawn overlay, so its functions can be kept and read it when they are called. */
export type View = {
  isShown: boolean;
  screen: GameScreen;
  /** They stay open while the game is hidden. */
  dialogs: readonly GameDialog[];
  isMenuOpen: boolean;
  isCelebrating: boolean;
  /** Phones may say that the share sheet is done as soon as it opens: then the app is yet to come back. */
  sharing: 'no' | 'open' | 'returning';
};

const atFirst: View = {
  isShown: false,
  screen: 'main',
  dialogs: [],
  isMenuOpen: false,
  isCelebrating: false,
  sharing: 'no',
};

let view = atFirst;
const watchers = new Set<() => void>();

export const getView = () => view;

export function setView(change: Partial<View>) {
  view = {...view, ...change};
  watchers.forEach(tell => tell());
}

function watch(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

export const useView = () => useSyncExternalStore(watch, getView);
