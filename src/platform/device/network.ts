import NetInfo from '@react-native-community/netinfo';

// Only the connection counts here. Left to itself, the library also asks a server of another company every minute.
NetInfo.configure({reachabilityShouldRun: () => false});

/** Reports now and at each change whether the device has a connection; returns what ends this. */
export const onConnection = (listener: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected !== false));

/** All that the system tells of the connection. */
export const connectionState = (): Promise<{isConnected: boolean | null}> => NetInfo.fetch();

/** Whether the device has a connection now. */
export const hasConnection = async () => (await connectionState()).isConnected !== false;
