import type {ViewProps} from 'react-native';
import {useAnnounced} from '../text/useAnnounced';
import {useSpoken} from '../text/useSpoken';
import {useHasWaited} from '../useHasWaited';

/** What comes sooner needs no words. */
const PATIENCE = 1000;

/** Lets a screen reader find what shows that something loads, and say so when it takes long. */
export function useTellsLoading(isLoading = true): ViewProps {
  const say = useSpoken();
  const isLong = useHasWaited(PATIENCE);
  useAnnounced(isLoading && isLong ? say('loading') : null);
  return {accessible: true, role: 'progressbar', 'aria-label': say('loading')};
}
