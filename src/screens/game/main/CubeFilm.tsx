/*
 * Plays the cube's animation in a loop over its whole parent, or holds it at progress 0 under
 * reduced motion.
 */
import {StyleSheet} from 'react-native';
import film from '#/images/animations/farmingCubeAnimation.json';
import {Animation} from '#/platform/drawing/animation';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';

export function CubeFilm() {
  const rests = useReducedMotion();
  return <Animation source={film} loop progress={rests ? 0 : undefined} style={StyleSheet.absoluteFill} />;
}
