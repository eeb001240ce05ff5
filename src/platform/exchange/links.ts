import {Linking} from 'react-native';

const isSafe = (address: string) => /^(https?|mailto|quorvin):/i.test(address.trim());

/** Opens an address in the system browser or the mail app; other kinds of addresses are never opened. */
export async function openLink(address: string) {
  if (!isSafe(address)) return false;
  try {
    await Linking.openURL(address.trim());
    return true;
  } catch {
    return false;
  }
}

/** Opens what the system lets the user set for this app; a browser has no such page. */
export async function openAppSettings() {
  try {
    await Linking.openSettings();
  } catch {
    // Nothing opens.
  }
}
