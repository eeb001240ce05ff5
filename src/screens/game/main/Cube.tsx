import {StyleSheet, View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {later} from '#/components/later';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {images} from '#/images/images';
import {utils} from '#/utils';

const CubeFilm = later(async () => (await import('./CubeFilm')).CubeFilm);

/** The game's cube: it turns on Android, elsewhere it stands still. Short screens leave it less room above the menu. */
export const Cube = () => (
  <View style={styles.room}>
    {utils.getPlatform() === 'android' ? (
      <CubeFilm />
    ) : (
      <Animated.View entering={FadeIn.delay(200)} style={StyleSheet.absoluteFill}>
        <QvBaseImage source={images.cube} resizeMode="contain" style={styles.picture} />
      </Animated.View>
    )}
  </View>
);

const styles = StyleSheet.create({
  room: {flexGrow: 1, flexBasis: 0, maxHeight: 192, pointerEvents: 'none'},
  picture: {width: '100%', height: '100%'},
});
