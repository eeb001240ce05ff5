import {useEffect, useEffectEvent, useState, type ReactNode} from 'react';
import {KeyboardAvoidingView, Pressable, StyleSheet, type LayoutChangeEvent} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {Blur} from '#/platform/drawing/blur';
import {utils} from '#/utils';
import {useFrame, useModalLayer} from './modalLayer';
import {isFlickedAway} from './sheetRelease';
import {useAppearing} from './useAppearing';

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
  const [isDismissed, setDismissed] = useState(false);
  const dismiss = () => {
    setDismissed(true);
    hideModal?.();
  };
  const content = (
    <Sheet onDismiss={dismiss} onGone={isDismissed ? onDismiss : undefined}>
      {children}
    </Sheet>
  );
  useModalLayer(!isDismissed, content, dismiss);
  return null;
}
