import {createContext, useContext, type Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import type {GestureType} from 'react-native-gesture-handler';
import {GestureScrollView} from '#/platform/drawing/gestureScrollView';

/** The scroll of the list that the nearest `RefreshableWrapper` pulls. */
export const ScrollContext = createContext<GestureType | null>(null);

type Props = ScrollViewProps & {ref?: Ref<ScrollView>};

/** The scroll view of everything that is pulled down: lists draw it by themselves, other content stands in it. */
export function PullableScrollView(props: Props) {
  const scroll = useContext(ScrollContext);
  return scroll ? <GestureScrollView {...props} scroll={scroll} /> : <ScrollView {...props} />;
}
