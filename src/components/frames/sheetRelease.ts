/** Points per second from which a downward movement is a flick. */
const FLICK = 500;

/** Whether a sheet that is let go leaves: after a flick, however short, and never after a slow drag. */
export function isFlickedAway({moved, speed}: {moved: number; speed: number}) {
  'worklet';
  return moved > 0 && speed > FLICK;
}
