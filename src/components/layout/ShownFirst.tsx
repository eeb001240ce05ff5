import {useFlashListContext} from '@shopify/flash-list';
import type {RecyclerViewContext} from '@shopify/flash-list/dist/recyclerview/RecyclerViewContextProvider';
import {useId, useLayoutEffect, type ReactNode} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';

/** What stands in a list's head and comes on the screen at once. The list draws its rows, and measures itself, after. */
export function ShownFirst({children}: {children: ReactNode}) {
  // A list within a list makes it wait in the same way.
  const list = useFlashListContext() as RecyclerViewContext<unknown> | undefined;
  const id = useId();
  useLayoutEffect(() => {
    const goOn = () => list?.unmarkChildLayoutAsPending(id);
    list?.markChildLayoutAsPending(id);
    const callOff = afterTransition(goOn);
    return () => {
      callOff();
      goOn();
    };
  }, [list, id]);
  return children;
}
