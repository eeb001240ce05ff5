import {selectors} from '../selectors';
import {useAppSelector} from './useAppSelector';
import {useTurn} from './useTurn';

/** Does this each time that the app is back in front. */
export const useAppBack = (goOn: () => void) => useTurn(useAppSelector(selectors.isInFront), goOn);
