import {getAdvertisingId, isAvailable, requestTrackingPermissionsAsync} from 'expo-tracking-transparency';

/**
 * The device's advertising id; empty where there is none or the user has refused it. An iPhone asks its user the first
 * time.
 */
export async function advertisingId() {
  try {
    if (!isAvailable()) return '';
    await requestTrackingPermissionsAsync();
    return getAdvertisingId() || '';
  } catch {
    // Android asks Google's services, and some devices have none.
    return '';
  }
}
