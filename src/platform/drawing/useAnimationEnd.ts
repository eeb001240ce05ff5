import {useEffect, useEffectEvent, useRef} from 'react';

/** Frames per second, first frame, end frame. */
type Length = {fr: number; ip: number; op: number};

/** A player that is late by this much won't come any more; in milliseconds. */
const patience = 1000;

/**
 * Gives the function that reports an animation's end; only the first call counts. Players say nothing of a document
 * that they can't read, so the end also comes by itself a moment after it was due.
 */
export function useAnimationEnd({ip, op, fr}: Length, loop: boolean, onEnd?: () => void) {
  const isOver = useRef(false);
  const end = () => {
    if (isOver.current) return;
    isOver.current = true;
    onEnd?.();
  };
  const endLate = useEffectEvent(end);
  useEffect(() => {
    if (loop) return;
    const timer = setTimeout(() => endLate(), ((op - ip) / fr) * 1000 + patience);
    return () => clearTimeout(timer);
  }, [ip, op, fr, loop]);
  return end;
}
