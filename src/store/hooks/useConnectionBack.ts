import {useAppSelector} from './useAppSelector';
import {useBecameTrue} from './useBecameTrue';

/** Does this each time that a lost connection is back. */
export const useConnectionBack = (goOn: () => void) =>
  useBecameTrue(
    useAppSelector(({offline}) => offline.isConnected),
    goOn,
  );
