import type * as phone from './pullTouch';

// The browser decides by itself which way a finger scrolls. At the top it may take only the way down the list.
export const pullTouch: typeof phone.pullTouch = isAtTop =>
  ({touchAction: isAtTop ? 'pan-down' : 'pan-y'}) as object;
