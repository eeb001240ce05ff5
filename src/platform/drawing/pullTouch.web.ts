import type * as phone from './pullTouch';

export const pullTouch: typeof phone.pullTouch = isAtTop =>
  ({
    // The browser decides by itself which way a finger scrolls. At the top it may take only the way down the list.
    touchAction: isAtTop ? 'pan-down' : 'pan-y',
    // A layer of its own: otherwise each step of a scroll paints the rows anew.
    willChange: 'transform',
  }) as object;
