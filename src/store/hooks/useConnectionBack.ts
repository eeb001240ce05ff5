import {useAppSelector} from './useAppSelector';
import {useTurn} from './useTurn';

/** Does this each time that a lost connection is back. */
export const useConnectionBack = (goOn: () => void) =>
  useTurn(
    useAppSelector(({offline}) => offline.isConnected),
    goOn,
  );
