import type {Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import {GestureDetector, type GestureType} from 'react-native-gesture-handler';

export type GestureScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  /** Stands for the view's own scroll, so that other gestures can be tied to it. */
  scroll: GestureType;
};

/** The scroll view of a list that can also be pulled down. */
export const GestureScrollView = ({scroll, ...props}: GestureScrollViewProps) => (
  <GestureDetector gesture={scroll}>
    <ScrollView {...props} />
  </GestureDetector>
);
