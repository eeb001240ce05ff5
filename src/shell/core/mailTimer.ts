import {setTimerValueAction} from '#/store/slices/timers';
import {store} from '#/store/store';

const seconds = () => store.getState().timers.mail_timer;

let countdown: ReturnType<typeof setInterval> | undefined;
/** When the time is over; the system's timers stand still while the app sleeps, this moment doesn't. */
let due = 0;
let shown = 0;

function show(left: number) {
  shown = left;
  store.dispatch(setTimerValueAction({timer_type: 'mail_timer', timer_value: left}));
}

function tick() {
  const left = Math.max(0, Math.round((due - Date.now()) / 1000));
  if (left !== shown) show(left);
  if (left > 0) return;
  clearInterval(countdown);
  countdown = undefined;
}

/** Counts the time down after which an e-mail code can be sent again; a new value is counted down from there. */
export function countMailTimer() {
  if (seconds() === shown) return;
  shown = seconds();
  due = Date.now() + shown * 1000;
  if (shown > 0) countdown ??= setInterval(tick, 1000);
}
