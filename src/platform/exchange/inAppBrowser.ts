import {openBrowserAsync} from 'expo-web-browser';

/** Opens a web page over the app; fails for any other kind of address. */
export const openInApp = async (address: string) => {
  if (!/^https?:\/\//i.test(address)) throw new Error('Not the address of a web page');
  await openBrowserAsync(address);
};
