/** The logo's animation lasts so long; from the turn on it stands on the screen's own ground. In milliseconds. */
const LENGTH = 5000;
const TURN = 3400;

let begun: number | null = null;

/**
 * Where the logo's animation stands, from 0 to 1, and how long it is to its turn. It goes on where it was when the
 * screen is drawn anew, in the language that the first start answer has brought.
 */
export function logoTime() {
  begun ??= Date.now();
  const passed = Date.now() - begun;
  return {progress: Math.min(1, passed / LENGTH), untilTurn: Math.max(0, TURN - passed)};
}
