import {useState} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {mirrored} from '#/components/pictures/mirrored';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {images} from '#/images/images';
import type {GameScreen} from './gameProps';

const pictures: Record<GameScreen, keyof typeof images> = {
  onboarding: 'farmingStartBG',
  main: 'farmingMainBG',
  missions: 'farmingMissionsBG',
  friends: 'farmingFriendsBG',
  boost: 'farmingBoostBG',
  boost_penalty: 'farmingBoostPenaltyBG',
};

/**
 * The picture behind a screen. The next one fades in over it, and it stays beneath: between two that both fade the
 * ground would flash through.
 */
export function Background({screen}: {screen: GameScreen}) {
  const [shown, setShown] = useState([{screen, turn: 0}]);
  const last = shown[shown.length - 1];
  if (last.screen !== screen) setShown([last, {screen, turn: last.turn + 1}]);
  return shown.map(each => (
    <Animated.View key={each.turn} entering={each.turn ? FadeIn : undefined} style={StyleSheet.absoluteFill}>
      {/* Its bright cubes stand where no line begins. */}
      <QvBaseImage source={images[pictures[each.screen]]} style={[StyleSheet.absoluteFill, mirrored()]} />
    </Animated.View>
  ));
}
