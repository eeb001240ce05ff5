/** For what happens as soon as a touch starts. A mouse touches nothing. */
export const atTouch = (act: () => void) => ({onTouchStart: act, onPointerDown: act});
