/*
 * Hands a sheet to the modal layer, which draws it in place of the component that mounts it. A tap
 * beside it, a flick or "back" all end in `dismiss`, which closes the layer's entry and tells the
 * owner. The frame's `isOpen` then starts the slide out, and `onDismiss` follows once the sheet is
 * gone. One shared `offset` moves the sheet, whether an animation or the finger sets it: 0 is
 * fully open, the screen's height is out of sight.
 */
import {useEffect, useEffectEvent, useId, useRef, useState, type ReactNode} from 'react';
import {KeyboardAvoidingView, Pressable, View, type LayoutChangeEvent} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {scheduleOnRN} from 'react-native-worklets';
import {stopClicksOfDrags} from '#/platform/drawing/clicksOfDrags';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {useApp} from '../useApp';
import {Backdrop} from './Backdrop';
import {modalLayer, useFrame, useModalLayer} from './openFrames';
import {SheetDragContext} from './SheetScrollView';
import {isFlickedAway} from './sheetRelease';
import {useAppearing} from './useAppearing';
import {useTapBeside} from './useTapBeside';

type Props = {
  children?: ReactNode;
  /** The owner takes the sheet away; it still slides out. */
  hideModal?: () => void;
  /** Called when a dismissed sheet has left the screen. */
  onDismiss?: () => void;
};

const RISE = 300;
const SINK = 500;
/** From here on a touch is a drag. */
const SLOP = 8;

/** A sheet at the bottom edge. It is open while it is mounted; a tap beside it, a flick and "back" dismiss it. */
export function BottomSheet({children, hideModal, onDismiss}: Props) {
  const id = useId();
  const [isDismissed, setDismissed] = useState(false);
  // Outlives the sheet's owner, who mostly unmounts it right away.
  const way = useRef({isDismissed: false});
  // The ref is set along with the state because the owner may unmount this component in
  // `hideModal`: the state is lost then, while `tellGone` can still read the ref.
  const dismiss = () => {
    way.current.isDismissed = true;
    setDismissed(true);
    modalLayer.close(id);
    hideModal?.();
  };
  const tellGone = () => {
    // A sheet also goes when its owner simply unmounts it. That is no dismissal, and `onDismiss`
    // stays silent.
    if (way.current.isDismissed) onDismiss?.();
  };
  const content = (
    <Sheet onDismiss={dismiss} onGone={tellGone}>
      {children}
    </Sheet>
  );
  useModalLayer({isOpen: !isDismissed, id, content, onBack: dismiss});
  return null;
}

type SheetProps = {children: ReactNode; onDismiss: () => void; onGone: () => void};

function Sheet({children, onDismiss, onGone}: SheetProps) {
  const {isOpen} = useFrame();
  // `SINK` is the length of the slide out as well; change both together, or the sheet may count as
  // gone at another moment than it leaves the screen.
  const shown = useAppearing(SINK, onGone);
  const tapBeside = useTapBeside(onDismiss);
  const {getStyle} = useApp();
  const screen = utils.getTrueScreenHeight();
  // On iPhones the content itself keeps clear of the lower edge.
  const {bottom} = useSafeAreaInsets();
  const underBar = utils.getPlatform() === 'android' ? bottom : 0;
  // Out of sight until the first layout has told the height.
  const offset = useSharedValue(screen);
  const isFlicked = useSharedValue(false);

  // It rises from just below the edge: the first frame already shows it.
  const [height, setHeight] = useState(0);
  const isMeasured = height > 0;
  // An effect event reads the newest height without making it a dependency of the effect below.
  // Content that grows later, say from 300 to 400, therefore doesn't send the open sheet down to
  // rise again.
  const start = useEffectEvent(() => {
    offset.set(height);
  });
  useEffect(() => {
    if (!isMeasured) return;
    if (isOpen) {
      start();
      offset.set(withTiming(0, {duration: RISE, easing: Easing.out(Easing.cubic)}));
    } else {
      // After a flick the sheet goes on at speed and slows down, as if it followed the finger;
      // otherwise it starts gently from rest.
      const easing = isFlicked.value ? Easing.out(Easing.quad) : Easing.inOut(Easing.quad);
      offset.set(withTiming(screen, {duration: SINK, easing}));
    }
  }, [isMeasured, isOpen, isFlicked, offset, screen]);

  const sheet = useRef<View>(null);
  useEffect(() => stopClicksOfDrags(sheet.current), []);

  const drag = Gesture.Pan()
    .activeOffsetY([-SLOP, SLOP])
    .onUpdate(({translationY}) => {
      // The sheet follows the finger down but not above its open place: 30 down gives 30, 30 up
      // gives 0.
      offset.set(Math.max(0, translationY));
    })
    .onEnd(({translationY, velocityY}) => {
      if (isFlickedAway({moved: translationY, speed: velocityY})) {
        // Has to be set before the gesture is finalized: `onFinalize` comes next and would
        // otherwise send the sheet back up. The effect above also picks its easing by it.
        isFlicked.value = true;
        // Gesture callbacks run on the UI thread, while dismissing sets React state and calls the
        // owner, so it is passed to the React Native thread.
        scheduleOnRN(onDismiss);
      }
    })
    .onFinalize(() => {
      // Comes after cancelled drags too, which would otherwise leave the sheet halfway down.
      if (!isFlicked.value && offset.value > 0) offset.set(withTiming(0, {duration: RISE}));
    });

  const sliding = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));
  return (
    <>
      <Backdrop shown={shown} />
      <KeyboardAvoidingView behavior="padding" style={styles.whole}>
        <Pressable accessible={false} tabIndex={-1} onPress={tapBeside} style={styles.beside} />
        <GestureDetector gesture={drag}>
          <Animated.View
            ref={sheet}
            style={sliding}
            onLayout={({nativeEvent}: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)}
          >
            <SheetDragContext value={drag}>{children}</SheetDragContext>
            {underBar ? <View style={[getStyle(styles.underBar), {height: underBar}]} /> : null}
          </Animated.View>
        </GestureDetector>
      </KeyboardAvoidingView>
    </>
  );
}

const styles = styleTable({
  whole: {flex: 1, justifyContent: 'flex-end'},
  beside: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, cursor: 'auto'},
  underBar: {backgroundColor: 'defaultBackground'},
});
