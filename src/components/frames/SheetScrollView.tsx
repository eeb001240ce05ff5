import {createContext, use, useMemo, type Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import {Gesture, GestureDetector, type GestureType} from 'react-native-gesture-handler';

/** The gesture that drags the sheet around it. */
export const SheetDragContext = createContext<GestureType | null>(null);

/** Scrolls what is too high for a sheet; a finger on it never drags the sheet. */
export function SheetScrollView(props: ScrollViewProps & {ref?: Ref<ScrollView>}) {
  const drag = use(SheetDragContext);
  const scroll = useMemo(() => {
    const own = Gesture.Native();
    return drag ? own.blocksExternalGesture(drag) : own;
  }, [drag]);
  return (
    <GestureDetector gesture={scroll}>
      <ScrollView keyboardShouldPersistTaps="handled" {...props} />
    </GestureDetector>
  );
}
