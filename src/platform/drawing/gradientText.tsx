/*
 * Draws a string twice in the same place: a transparent text gives the view its size, and over it
 * a gradient, cut to the letters by a mask, fades in. Both texts get the same string and style and
 * ignore the system's font scale, since a difference in any of these would move the coloured
 * letters off the layout beneath.
 */
import MaskedView from '@react-native-masked-view/masked-view';
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, Text, View, type StyleProp, type TextStyle} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';

type GradientTextProps = {children: string; style?: StyleProp<TextStyle>};

/**
 * In milliseconds; the clear text doesn't fade, so the size is there from the start.
 */
const APPEAR = 1000;

/** A text that is filled from red to yellow. Screen readers and the layout know the clear one beneath. */
export const GradientText = ({children, style}: GradientTextProps) => (
  <View>
    <Text allowFontScaling={false} style={[style, {color: 'transparent'}]}>
      {children}
    </Text>
    <Animated.View
      entering={FadeIn.duration(APPEAR)}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={StyleSheet.absoluteFill}
    >
      <MaskedView
        style={StyleSheet.absoluteFill}
        maskElement={
          <Text allowFontScaling={false} style={style}>
            {children}
          </Text>
        }
      >
        <LinearGradient
          colors={['#FF4E50', '#F9D423']}
          start={{x: 0, y: 0}}
          end={{x: 0.8, y: 0.7}}
          style={StyleSheet.absoluteFill}
        />
      </MaskedView>
    </Animated.View>
  </View>
);
