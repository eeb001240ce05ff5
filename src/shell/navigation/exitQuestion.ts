/** A second press within this time closes the app; one that comes at once is taken for a slip of the finger. */
const PATIENCE = {from: 500, to: 3000};

/** What presses of the back button on a tab mean: the first one asks, the next one leaves. */
export function exitQuestion() {
  let asked = -Infinity;
  return (now: number): 'ask' | 'ignore' | 'leave' => {
    const passed = now - asked;
    if (passed >= 0 && passed < PATIENCE.from) return 'ignore';
    if (passed >= 0 && passed < PATIENCE.to) return 'leave';
    asked = now;
    return 'ask';
  };
}
