import {afterTransition} from './afterTransition';

/** Who leafs through pages touches them again within this time; in milliseconds. */
const REST = 100;
/** A swipe whose end nobody tells, since its screen has gone, is over by then; in milliseconds. */
const LONGEST_SWIPE = 5000;

const watchers = new Set<() => void>();
const steps = new Set<() => void>();
let isMoving = false;
let isStepDue = false;
let end: ReturnType<typeof setTimeout> | undefined;

/** Nothing moves with a finger or after it: whatever is done now makes nothing stutter. */
export const isStill = () => !isMoving;

export function watchStillness(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

function note(moves: boolean) {
  isMoving = moves;
  watchers.forEach(tell => tell());
  goOn();
}

/** To be told when pages begin to turn, and when they stand again. */
export function setMoving(moves: boolean) {
  clearTimeout(end);
  if (moves) note(true);
  end = setTimeout(() => note(false), moves ? LONGEST_SWIPE : REST);
}

function goOn() {
  if (isStepDue || isMoving || !steps.size) return;
  isStepDue = true;
  afterTransition(() => {
    isStepDue = false;
    const [step] = steps;
    if (step && !isMoving) {
      steps.delete(step);
      step();
    }
    goOn();
  });
}

/** Runs a step when nothing moves, and each in a frame of its own; returns what calls it off. */
export function whenStill(step: () => void) {
  steps.add(step);
  goOn();
  return () => void steps.delete(step);
}
