/*
 * Draws the frames kept by `modalLayer` over the screens and gives "back" to the topmost open one.
 * ModalLayer subscribes to the list and makes a FrameArea of each entry, which hands its content
 * the state that `useFrame` reads. A closed frame stays mounted until its content calls `onGone`;
 * only then does it leave the list.
 */
import {NavigationContext, NavigationRouteContext} from '@react-navigation/native';
import {
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
  type RefObject,
} from 'react';
import {StyleSheet, View} from 'react-native';
import {BlurGround} from '#/platform/drawing/blur';
import {FocusArea} from '#/platform/drawing/focusArea';
import {takeBackButton} from '#/platform/exchange/backButton';
import {FaultGuard} from '../FaultGuard';
import {FrameContext, modalLayer, type Frame} from './openFrames';
import {DOUBLE_TAP} from './useTapBeside';

type Props = {
  children: ReactNode;
  /** Something else lies over the screens. */
  isHidden?: boolean;
};

/** The screens, and over them every frame that is open. The root component mounts it once, around all screens. */
export function ModalLayer({children, isHidden = false}: Props) {
  const ground = useRef<View>(null);
  const frames = useSyncExternalStore(modalLayer.watch, modalLayer.frames, modalLayer.frames);
  // Frames that are leaving are skipped: if B closes above an open A, A is the top at once, though
  // B is still drawn over it.
  const top = frames.findLast(({isOpen}) => isOpen);

  const isCovered = Boolean(top);
  const goBack = useEffectEvent((isEscape: boolean) => (isEscape ? escapeOf(top) : top?.onBack)?.());
  // Depends on `isCovered` alone, so the button isn't taken anew when one frame replaces another;
  // the effect event finds the current `top` at each press.
  useEffect(() => (isCovered ? takeBackButton(isEscape => goBack(isEscape)) : undefined), [isCovered]);

  return (
    <>
      <FocusArea isActive={!isCovered && !isHidden} style={styles.ground}>
        <BlurGround ref={ground} style={styles.ground}>
          {children}
        </BlurGround>
      </FocusArea>
      {frames.map(frame => (
        <FrameArea key={frame.id} frame={frame} isTop={frame === top} ground={ground} />
      ))}
    </>
  );
}

const escapeOf = (frame?: Frame) => frame?.onEscape ?? frame?.onBack;

type AreaProps = {frame: Frame; isTop: boolean; ground: RefObject<View | null>};

/**
 * The content is mounted here and not in its screen, so both navigation contexts are given again
 * from `screen`; otherwise its hooks would look up those around the layer.
 */
function FrameArea({frame, isTop, ground}: AreaProps) {
  const {id, isOpen, content, screen} = frame;
  // `remove` skips a frame that is open, so a late `onGone` can't take away one that was opened
  // again.
  const state = {isOpen, ground, onGone: () => modalLayer.remove(id)};
  return (
    <>
      {isOpen ? null : <SecondTap />}
      <FocusArea
        isModal
        isActive={isTop}
        onEscape={escapeOf(frame)}
        style={[styles.frame, !isOpen && styles.leaving]}
      >
        <NavigationContext value={screen.navigation}>
          <NavigationRouteContext value={screen.route}>
            <FrameContext value={state}>
              <FaultGuard onFault={() => modalLayer.drop(frame)}>{content}</FaultGuard>
            </FrameContext>
          </NavigationRouteContext>
        </NavigationContext>
      </FocusArea>
    </>
  );
}

/** Catches the second of two quick taps, of which the first has closed the frame: nothing below may get it. */
function SecondTap() {
  // The leaving frame lets touches through, so this clear view must take them until the time is
  // up.
  const [isAwaited, setAwaited] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setAwaited(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isAwaited ? <View style={styles.frame} /> : null;
}

const styles = StyleSheet.create({
  ground: {flex: 1},
  frame: {...StyleSheet.absoluteFill, zIndex: 1000},
  leaving: {pointerEvents: 'none'},
});
