import type {ReactNode} from 'react';
import {StyleSheet, type StyleProp, type ViewProps, type ViewStyle} from 'react-native';
import Animated, {type AnimatedProps} from 'react-native-reanimated';

type Props = Pick<ViewProps, 'onLayout'> & {
  children?: ReactNode;
  /** Plays when the page is first shown. */
  enteringAnimation?: AnimatedProps<ViewProps>['entering'];
  style?: StyleProp<ViewStyle>;
};

/** The frame of one page of a carousel. */
export const BaseCarouselItem = ({children, enteringAnimation, style, onLayout}: Props) => (
  <Animated.View
    entering={enteringAnimation}
    // Fades as a whole, not each of its parts.
    needsOffscreenAlphaCompositing={Boolean(enteringAnimation)}
    onLayout={onLayout}
    style={[styles.page, style]}
  >
    {children}
  </Animated.View>
);

const styles = StyleSheet.create({page: {flex: 1}});
