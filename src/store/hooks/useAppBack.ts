import {selectors} from '../selectors';
import {useAppSelector} from './useAppSelector';
import {useBecameTrue} from './useBecameTrue';

/** Does this each time that the app is back in front. */
export const useAppBack = (goOn: () => void) => useBecameTrue(useAppSelector(selectors.isInFront), goOn);
