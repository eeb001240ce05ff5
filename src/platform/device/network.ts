import NetInfo from '@react-native-community/netinfo';

// Only the connection counts here. Left to itself, the library also asks a server of another company every minute.
NetInfo.configure({reachabilityShouldRun: () => false});

/** Reports now and at each change whether the device has a connection; returns what ends this. */
export const onConnection = (listener: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected !== false));

/** Whether the device has a connection now. */
export const hasConnection = async () => (await NetInfo.fetch()).isConnected !== false;
