import type * as phone from './layoutDirection';

// The toolkit's own flag never changes in the browser; the document's direction does the mirroring.
export const isRTL: typeof phone.isRTL = () => document.documentElement.dir === 'rtl';

export const setTextLanguage: typeof phone.setTextLanguage = code => {
  document.documentElement.lang = code;
};

export const setRTL: typeof phone.setRTL = rtl => {
  document.documentElement.dir = rtl ? 'rtl' : 'ltr';
  return false;
};
