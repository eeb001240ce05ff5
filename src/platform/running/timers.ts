import {onLifeState} from '../device/lifeState';

/**
 * Runs a step some time later; returns what calls it off. The system's timers stand still while the device sleeps, so
 * the time that is left is worked out anew when the app comes back; an overdue step runs then.
 */
export function runAfter(milliseconds: number, step: () => void) {
  const due = Date.now() + milliseconds;
  let timer: ReturnType<typeof setTimeout>;
  const stop = () => {
    clearTimeout(timer);
    stopListening();
  };
  const wait = () => {
    clearTimeout(timer);
    // A clock that was set back must not make the wait longer.
    timer = setTimeout(
      () => {
        stop();
        step();
      },
      Math.min(due - Date.now(), milliseconds),
    );
  };
  const stopListening = onLifeState(state => {
    if (state === 'active') wait();
  });
  wait();
  return stop;
}
