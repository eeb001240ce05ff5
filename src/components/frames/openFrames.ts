import {NavigationContext, NavigationRouteContext} from '@react-navigation/native';
import {createContext, use, useLayoutEffect, type Context, type ReactNode, type RefObject} from 'react';
import type {View} from 'react-native';
import {setModalActiveAction} from '#/store/slices/modals';
import {store} from '#/store/store';
import {useIsInFront} from '../useIsInFront';

// All frames are drawn in one layer over the screens, in the order in which they opened. So a second one can open over
// the first, and one that its owner has already removed can still leave calmly.

type ContextOf<C> = C extends Context<infer T> ? T : never;

export type Frame = {
  id: string;
  content: ReactNode;
  /** The screen that it belongs to, for what its content asks the navigation. */
  screen: {navigation: ContextOf<typeof NavigationContext>; route: ContextOf<typeof NavigationRouteContext>};
  /** False while it leaves: it is still seen, but can't be touched. */
  isOpen: boolean;
  onBack?: () => void;
  /** What the Escape key and the screen reader's gesture for leaving do, where that isn't `onBack`. */
  onEscape?: () => void;
  /** It covers the whole screen, and counts as no dialog: others may open over it. */
  isWhole?: boolean;
  /** It opens beneath all others. */
  isLowest?: boolean;
};

let frames: readonly Frame[] = [];
/** The ids of frames that can't be drawn. Their owners may still take them for open. */
const failed = new Set<string>();
const watchers = new Set<() => void>();

function setFrames(next: readonly Frame[]) {
  frames = next;
  const isActive = frames.some(({isOpen, isWhole}) => isOpen && !isWhole);
  if (store.getState().modals.any_modal_active !== isActive) store.dispatch(setModalActiveAction(isActive));
  watchers.forEach(tell => tell());
}

/** The frames on the screen, and what changes them. */
export const modalLayer = {
  frames: () => frames,
  watch(tell: () => void) {
    watchers.add(tell);
    return () => void watchers.delete(tell);
  },
  /** Opens a frame, or draws an open one anew. */
  show(shown: Omit<Frame, 'isOpen'>) {
    if (failed.has(shown.id)) return;
    const frame = {...shown, isOpen: true};
    if (frames.some(old => old.id === frame.id && old.isOpen))
      return setFrames(frames.map(old => (old.id === frame.id ? frame : old)));
    const others = frames.filter(({id}) => id !== frame.id);
    setFrames(frame.isLowest ? [frame, ...others] : [...others, frame]);
  },
  /** Closes a frame; `remove` follows when it has left the screen. */
  close(id: string) {
    failed.delete(id);
    if (frames.some(frame => frame.id === id && frame.isOpen))
      setFrames(frames.map(frame => (frame.id === id ? {...frame, isOpen: false} : frame)));
  },
  remove(id: string) {
    if (frames.some(frame => frame.id === id && !frame.isOpen))
      setFrames(frames.filter(frame => frame.id !== id));
  },
  /** Takes away a frame that can't be drawn, as if the user had gone back. It stays away until its owner closes it. */
  drop({id, isOpen, onBack}: Frame) {
    setFrames(frames.filter(frame => frame.id !== id));
    if (!isOpen) return;
    failed.add(id);
    onBack?.();
  },
};

/**
 * Draws the content in the modal layer while `isOpen`. When a push or a link opens another screen over the frame's own,
 * it leaves with that, and comes back with it.
 */
export function useModalLayer({isOpen: isWanted, ...frame}: Omit<Frame, 'screen'>) {
  const {id, content, onBack, onEscape, isWhole, isLowest} = frame;
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const isInFront = useIsInFront();
  const isOpen = isWanted && isInFront;
  useLayoutEffect(() => {
    if (isOpen)
      modalLayer.show({id, content, onBack, onEscape, isWhole, isLowest, screen: {navigation, route}});
    else modalLayer.close(id);
  }, [id, isOpen, content, onBack, onEscape, isWhole, isLowest, navigation, route]);
  useLayoutEffect(() => () => modalLayer.close(id), [id]);
}

type FrameState = {
  isOpen: boolean;
  /** To be called when the frame has left the screen. */
  onGone: () => void;
  /** What lies under all frames. */
  ground: RefObject<View | null>;
};

export const FrameContext = createContext<FrameState | null>(null);

/** What a frame's content knows of its place in the layer. */
export function useFrame() {
  const frame = use(FrameContext);
  if (!frame) throw new Error('A frame is drawn outside the modal layer.');
  return frame;
}
