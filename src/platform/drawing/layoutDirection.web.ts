import {lastCopy} from '../storage/lastCopy';
import type * as phone from './layoutDirection';

const TURNED = 'layout.turned';
/** The last run has turned the layout round for this one. */
const isTurned = lastCopy.read(TURNED) !== null;
lastCopy.remove(TURNED);

// The toolkit's own flag never changes in the browser; the document's direction does the mirroring.
export const isRTL: typeof phone.isRTL = () => document.documentElement.dir === 'rtl';

export const setTextLanguage: typeof phone.setTextLanguage = code => {
  document.documentElement.lang = code;
};

export const setRTL: typeof phone.setRTL = rtl => {
  document.documentElement.dir = rtl === isTurned ? 'ltr' : 'rtl';
  return false;
};

export const turnNextRun: typeof phone.turnNextRun = () => {
  if (!isTurned) lastCopy.write(TURNED, '1');
};
