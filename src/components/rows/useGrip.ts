import {Gesture} from 'react-native-gesture-handler';
import type {SharedValue} from 'react-native-reanimated';
import {useCommonValuesContext, useDragContext, useItemContext} from 'react-native-sortables';

/** The drag of a `Sortable.Handle`, but for one that lifts its item at once, while the others have to be held. */
export function useGrip() {
  const {itemKey, isActive, activationAnimationProgress} = useItemContext();
  const {handleTouchStart, handleTouchesMove, handleDragEnd} = useDragContext();
  const {dragActivationDelay} = useCommonValuesContext();
  // The library takes back what it has handed out as read-only.
  const progress = activationAnimationProgress as SharedValue<number>;
  return Gesture.Manual()
    .onTouchesDown((event, {activate, fail}) => {
      const usual = dragActivationDelay.get();
      dragActivationDelay.set(0);
      handleTouchStart(event, itemKey, progress, activate, fail);
      dragActivationDelay.set(usual);
    })
    .onTouchesMove((event, {fail}) => {
      // A quick finger has already moved when the drag begins.
      if (isActive.get()) handleTouchesMove(event, fail);
    })
    .onTouchesUp((_, {end}) => {
      handleDragEnd(itemKey, progress);
      end();
    })
    .onTouchesCancelled((_, {fail}) => {
      handleDragEnd(itemKey, progress);
      fail();
    });
}
