/** In the browser, the space key presses buttons by itself, but not what can be checked. */
export const pressBySpace = (press?: () => void): object => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    press?.();
  },
});
