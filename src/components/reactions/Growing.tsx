import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {ZoomIn} from 'react-native-reanimated';

type Props = {when: boolean; again: number; children: ReactNode};

const GROW = 200;

/** Grows into its place whenever `again` has changed. Rows that only scroll by need no animated view. */
export const Growing = ({when, again, children}: Props) =>
  when ? (
    <Animated.View key={again} entering={ZoomIn.duration(GROW)} style={row}>
      {children}
    </Animated.View>
  ) : (
    <View style={row}>{children}</View>
  );

const row = {flexDirection: 'row', alignItems: 'center'} as const;
