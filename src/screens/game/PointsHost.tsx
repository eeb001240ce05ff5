import {useRef} from 'react';
import {useDialog, type DialogProps} from '#/components/dialog';

type Place = {size: number; pageX: number; pageY: number};

const BURST = 100;
const HOLD = 500;

/** Holds for a moment where in the app points have just been earned; of several at once the last. Nothing is drawn there. */
export function PointsHost(props: DialogProps<{value: Place}>) {
  const held = useRef<Place | null>(null);
  const burst = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hold = (place: Place) => {
    if (held.current) return;
    held.current = place;
    setTimeout(() => (held.current = null), HOLD);
  };
  useDialog(props, ({value}) => {
    clearTimeout(burst.current);
    burst.current = setTimeout(hold, BURST, value);
  });
  return null;
}
