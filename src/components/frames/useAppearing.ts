import {useEffect, useEffectEvent} from 'react';
import {useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useFrame} from './modalLayer';

const APPEAR = 180;

/** From 0 to 1 while the frame comes, and back while it leaves; then the frame is gone. */
export function useAppearing(leaveDuration = APPEAR) {
  const {isOpen, onGone} = useFrame();
  const shown = useSharedValue(0);
  const goneNow = useEffectEvent(() => onGone());
  useEffect(() => {
    const tell = () => goneNow();
    shown.value = isOpen
      ? withTiming(1, {duration: APPEAR})
      : withTiming(0, {duration: leaveDuration}, () => scheduleOnRN(tell));
  }, [isOpen, leaveDuration, shown]);
  return shown;
}
