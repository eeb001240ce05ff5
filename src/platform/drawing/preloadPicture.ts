import {Image} from 'expo-image';

/** Loads a picture, so that it can be drawn later without a connection. */
export const preloadPicture = (address: string): void =>
  void Image.prefetch(address, 'memory-disk').catch(() => {});
