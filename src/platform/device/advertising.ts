import {getAdvertisingId, isAvailable} from 'expo-tracking-transparency';

/** The device's advertising id; empty where there is none or the user has refused it. */
export const advertisingId = () => (isAvailable() && getAdvertisingId()) || '';
