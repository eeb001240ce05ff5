import {StyleSheet} from 'react-native';
import film from '#/images/animations/farmingCubeAnimation.json';
import {Animation} from '#/platform/drawing/animation';

export const CubeFilm = () => <Animation source={film} loop style={StyleSheet.absoluteFill} />;
