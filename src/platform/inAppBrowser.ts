import {openBrowserAsync} from 'expo-web-browser';

/** Opens a web page over the app. */
export const openInApp = async (address: string) => {
  await openBrowserAsync(address);
};
