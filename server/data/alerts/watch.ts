import type {AlertLevels} from '#/types/alerts';

/** An alert that is watched: when it was last looked at, and the figure from which changes are counted. */
export type Watched = AlertLevels & {id: number; active: boolean; checked: number; base: number};

/** What an alert has reported: when, at which figure, and whether it had risen. */
export type Report = {time: number; value: number; rose: boolean};

const STEPS = 60;
const SHORTEST_STEP = 15;

type Seen = {alert: Watched; before: number; value: number};

/** Levels count when the figure passes them, changes when it has moved that far since the last report. */
const conditions: {rose: boolean; met: (seen: Seen) => boolean}[] = [
  {rose: true, met: ({alert: {above}, before, value}) => above > 0 && before <= above && value > above},
  {rose: false, met: ({alert: {below}, before, value}) => below > 0 && before >= below && value < below},
  {rose: true, met: ({alert: {aboveDx, base}, value}) => aboveDx > 0 && value >= base + aboveDx},
  {rose: false, met: ({alert: {belowDx, base}, value}) => belowDx > 0 && value <= base - belowDx},
];

/** Catches up with what the figure has done since the last look. An alert that reports once is then switched off. */
export function look(alert: Watched, now: number, valueAt: (time: number) => number): Report[] {
  const reports: Report[] = [];
  const step = Math.max(SHORTEST_STEP, Math.ceil((now - alert.checked) / STEPS));
  let before = alert.active && alert.checked + step <= now ? valueAt(alert.checked) : 0;
  for (let time = alert.checked + step; alert.active && time <= now; time += step) {
    const value = valueAt(time);
    const found = conditions.find(({met}) => met({alert, before, value}));
    if (found) {
      reports.push({time, value, rose: found.rose});
      alert.base = value;
      alert.active = alert.quantity !== 1;
    }
    before = value;
    alert.checked = time;
  }
  if (!alert.active) alert.checked = now;
  return reports;
}
