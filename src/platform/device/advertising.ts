import {getAdvertisingId, isAvailable} from 'expo-tracking-transparency';

/** The device's advertising id; empty where there is none or the user has refused it. */
export function advertisingId() {
  try {
    return (isAvailable() && getAdvertisingId()) || '';
  } catch {
    // Android asks Google's services, and some devices have none.
    return '';
  }
}
