/** A change for screen readers: on the screen, a triangle and the colour carry its sign. */
export const spokenChange = (change: number, amount: string) =>
  (change < 0 ? '−' : change > 0 ? '+' : '') + amount;
