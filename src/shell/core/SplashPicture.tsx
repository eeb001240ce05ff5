import {StyleSheet, View} from 'react-native';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {Picture} from '#/platform/drawing/picture';

/** The app's mark on its own ground, from edge to edge. */
export function SplashPicture() {
  const {getColor} = useApp();
  return (
    <View style={[StyleSheet.absoluteFill, {backgroundColor: getColor('qvDark')}]}>
      <Picture source={images.Splash} style={StyleSheet.absoluteFill} />
    </View>
  );
}
