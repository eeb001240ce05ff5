import {useState} from 'react';
import {selectors} from '../selectors';
import {useAppSelector} from './useAppSelector';

const GUEST = -1;

/**
 * Whether the signed-in user has left since the last drawing. What he had begun goes with him: the next one must neither
 * read nor send it. When only his session has ended, it waits for him (`session/keptWork.ts`). What somebody writes as a
 * guest is still there after signing in.
 * It must be acted on while drawing: that drawing is dropped for the next one, so no effect sees it.
 */
export function useHasUserLeft() {
  const userId = useAppSelector(selectors.userId);
  const [owner, setOwner] = useState(userId);
  if (owner === userId) return false;
  setOwner(userId);
  return owner !== GUEST;
}
