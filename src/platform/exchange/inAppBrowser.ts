import {dismissBrowser, openBrowserAsync} from 'expo-web-browser';
import {Linking} from 'react-native';

/** Opens a web page over the app, until a link leads back into the app; fails for any other kind of address. */
export async function openInApp(address: string) {
  if (!/^https?:\/\//i.test(address)) throw new Error('Not the address of a web page');
  // An iPhone would leave the page open over the screen that the link leads to.
  const wayBack = Linking.addEventListener('url', () => void dismissBrowser()?.catch(() => {}));
  try {
    await openBrowserAsync(address);
  } finally {
    wayBack.remove();
  }
}

/** Opens a web page in the system's browser, and goes on. */
export const openOutside = async (address: string): Promise<void> => void (await Linking.openURL(address));
