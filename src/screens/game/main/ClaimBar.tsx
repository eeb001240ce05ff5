/*
 * Draws a bar that follows the clock, in three layers: the liquid, a black countdown over the
 * whole frame, and a white countdown in a window that grows with the liquid. The percentage comes
 * from the claim and the current time, and barPlace turns it into the width and position of the
 * liquid. Both countdowns must lie exactly on each other, or the digits would break at the edge.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {GameFrame} from '#/components/game/GameFrame';
import {mirrored} from '#/components/pictures/mirrored';
import {Wave} from '#/components/game/Wave';
import {LeftToRight} from '#/platform/drawing/leftToRight';
import {hex2rgba} from '#/theme/theme';
import {barPercent, barPlace, type Claim} from './claimRules';
import {useClock} from './clock';
import {Countdown} from './Countdown';

/** Fills with a hot liquid until the next claim. The countdown turns white where the liquid has reached it. */
export function ClaimBar({claim}: {claim: Claim}) {
  const percent = useClock(now => barPercent(claim, now));
  // The liquid is placed by these two, the window by the percentage itself, which is held at 0 or
  // more there because a width can't be negative.
  const {width, shift} = barPlace(percent);
  // The white countdown is laid out in the full width of the frame and then cut off. In a frame of
  // 300 at 40 percent the window is 120 wide, but its content stays 300, so the digits keep their
  // places. Until the first layout the width is 0.
  const [frameWidth, setFrameWidth] = useState(0);
  return (
    <GameFrame>
      <View style={{flex: 1}} onLayout={({nativeEvent}) => setFrameWidth(nativeEvent.layout.width)}>
        <Animated.View style={[styles.filled, styles.growing, {width: `${width}%`, start: `${shift}%`}]}>
          {/* It glows where it grows, also from the right. */}
          <LeftToRight style={[StyleSheet.absoluteFill, mirrored()]}>
            <LinearGradient
              colors={['#C40257', '#FF8D00']}
              start={{x: 0, y: 0}}
              end={{x: 1, y: 0}}
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.shade}>
              <Wave color="#63111e" />
            </View>
          </LeftToRight>
        </Animated.View>
        <Countdown claim={claim} color="#000" />
        <Animated.View
          aria-hidden
          style={[styles.reached, styles.growing, {width: `${Math.max(percent, 0)}%`}]}
        >
          <View style={{width: frameWidth, height: '100%'}}>
            <Countdown claim={claim} color="#FFF" />
          </View>
        </Animated.View>
      </View>
    </GameFrame>
  );
}

/**
 * The liquid and the window share the transition of half a second, so the white digits keep pace
 * with the edge. It covers the width alone; a changed shift applies at once.
 */
const styles = StyleSheet.create({
  filled: {
    position: 'absolute',
    top: -1,
    height: 40,
    borderWidth: 1,
    borderColor: '#985853',
    borderRadius: 28,
    overflow: 'hidden',
  },
  shade: {
    position: 'absolute',
    start: '2%',
    end: 0,
    height: 40,
    borderRadius: 28,
    overflow: 'hidden',
    backgroundColor: hex2rgba('#000', 10),
  },
  reached: {position: 'absolute', start: 0, top: 0, bottom: 0, overflow: 'hidden'},
  growing: {transitionProperty: 'width', transitionDuration: 500} as object,
});
