import {AppConstants} from '#/constants/AppConstants';

export type PublishSteps = {
  /** 1 asks for the time, 2 whether to publish now, 3 whether the chosen time is right. */
  step: 1 | 2 | 3;
  /** The chosen one of the schedules. */
  scheduleId: number;
  /** When the post is to be published, in unix seconds. */
  time: number;
};

export const stepsFrom = (step: 1 | 2, now: number): PublishSteps => ({step, scheduleId: 1, time: now});

export const scheduleOf = ({scheduleId}: PublishSteps) =>
  AppConstants.selvarPostSchedules.find(({id}) => id === scheduleId)!;

/** What OK leads to: the next step, or the time of the publication. */
export function afterOk(steps: PublishSteps, now: number): PublishSteps | number {
  if (steps.step !== 1) return steps.time;
  const {id, seconds} = scheduleOf(steps);
  // Schedule 0 is the time that the author has picked.
  return {...steps, step: 3, time: id === 0 ? steps.time : now + seconds};
}

/** What Cancel leads to: the step before; null closes the dialog. */
export const afterCancel = (steps: PublishSteps): PublishSteps | null =>
  steps.step === 3 ? {...steps, step: 1} : null;
