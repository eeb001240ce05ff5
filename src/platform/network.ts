import NetInfo from '@react-native-community/netinfo';

/** Reports now and at each change whether the device has a connection; returns what ends this. */
export const onConnection = (listener: (isConnected: boolean) => void) =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected !== false));
