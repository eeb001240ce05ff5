/*
 * Checks the steps of the publishing dialog as plain functions of a state and a clock in seconds,
 * so no real time has to pass. Cases start from what `stepsFrom` gives and move on with OK or
 * Cancel.
 */
import {afterCancel, afterOk, stepsFrom, type PublishSteps} from './publishSteps';

const OPENED = 1000;
const [schedule, publish] = [stepsFrom(1, OPENED), stepsFrom(2, OPENED)];

/** Goes on with OK at each of these times, and gives the time of the publication. */
const confirm = (steps: PublishSteps, ...times: number[]) =>
  times.reduce<PublishSteps | number>(
    (now, time) => (typeof now === 'number' ? now : afterOk(now, time)),
    steps,
  );

// The first OK on a schedule fixes the time: 1500 + 900 = 2400, and the second, at 9000, only
// hands that back. For schedule 3 it is 1000 + 86 400.
test.each<[string, PublishSteps | number, number]>([
  ['now is when the dialog opened', confirm(publish, 1500), 1000],
  ['a delay counts from its choice, however late it is confirmed', confirm(schedule, 1500, 9000), 2400],
  ['each schedule has its own delay', confirm({...schedule, scheduleId: 3}, 1000, 1000), 87_400],
  ['an exact time that nobody picked', confirm({...schedule, scheduleId: 0}, 1500, 1600), 1000],
  ['an exact time stays, also one that has passed', confirm({...schedule, scheduleId: 0, time: 5}, 9, 9), 5],
])('%s', (_, time, expected) => expect(time).toBe(expected));

// Cancel changes the step alone, so the 4600 from 1000 + 3600 is still there.
test('the way back leads from the confirmation to the choice, which keeps its time, and then out', () => {
  const confirmation = confirm({...schedule, scheduleId: 2}, 1000) as PublishSteps;
  const choice = afterCancel(confirmation);
  expect(choice).toEqual({step: 1, scheduleId: 2, time: 4600});
  expect(afterCancel(choice!)).toBeNull();
  expect(afterCancel(publish)).toBeNull();
});
