/** A swipe to the left or right, or a tap. */
export type GestureStep = 'L' | 'R' | 'T';

/** The whole sequence must be made within this time; in milliseconds. */
const TIME = 5000;
/** A finger that moves less than this has tapped. */
const TAP = 10;

export const stepOf = (way: number): GestureStep => {
  if (Math.abs(way) < TAP) return 'T';
  return way < 0 ? 'L' : 'R';
};

/** Tells at each step, with its time, whether it completes the code. */
export function gestureWatcher(code: string) {
  let steps: {step: GestureStep; time: number}[] = [];
  return (step: GestureStep, time: number) => {
    steps = [...steps, {step, time}].slice(-code.length);
    const isCode = steps.map(made => made.step).join('') === code;
    return isCode && time - steps[0].time <= TIME;
  };
}
