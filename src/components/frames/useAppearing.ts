import {useEffect, useEffectEvent} from 'react';
import {useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useFrame} from './openFrames';

const APPEAR = 180;

/** From 0 to 1 while the frame comes, and back while it leaves; then the frame is gone. */
export function useAppearing(leaveDuration = APPEAR, onGone?: () => void) {
  const frame = useFrame();
  const shown = useSharedValue(0);
  const leave = useEffectEvent(() => {
    frame.onGone();
    onGone?.();
  });
  useEffect(() => {
    const tell = () => leave();
    if (frame.isOpen) shown.value = withTiming(1, {duration: APPEAR});
    else
      shown.value = withTiming(0, {duration: leaveDuration}, finished => {
        // One that is opened again meanwhile stays.
        if (finished) scheduleOnRN(tell);
      });
  }, [frame.isOpen, leaveDuration, shown]);
  return shown;
}
