import {useEffect, useRef, useState} from 'react';

const DURATION = 1200;
/** Each step draws the number anew: more of them would only take frames from the celebration. */
const STEP = 50;

/** Quick at first, then slower and slower. */
const slowing = (time: number) => 1 - (1 - time) ** 3;

/** Gives a number that runs up or down to the new one. */
export function useCounted(target: number) {
  const [shown, setShown] = useState(target);
  const last = useRef(target);
  useEffect(() => {
    const from = last.current;
    if (from === target) return;
    const begun = Date.now();
    let timer: ReturnType<typeof setTimeout>;
    const step = () => {
      const time = Math.min(1, (Date.now() - begun) / DURATION);
      last.current = time < 1 ? from + (target - from) * slowing(time) : target;
      setShown(last.current);
      if (time < 1) timer = setTimeout(step, STEP);
    };
    step();
    return () => clearTimeout(timer);
  }, [target]);
  return shown;
}
