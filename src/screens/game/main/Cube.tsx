import {View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {later} from '#/components/later';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {images} from '#/images/images';
import {utils} from '#/utils';

const SIZE = 192;
const CubeFilm = later(async () => (await import('./CubeFilm')).CubeFilm);

/** The game's cube: it turns on Android, elsewhere it stands still. */
export const Cube = () => (
  <View style={{width: SIZE, height: SIZE, alignSelf: 'center', pointerEvents: 'none'}}>
    {utils.getPlatform() === 'android' ? (
      <CubeFilm size={SIZE} />
    ) : (
      <Animated.View entering={FadeIn.delay(200)}>
        <QvBaseImage source={images.cube} width={SIZE} height={SIZE} />
      </Animated.View>
    )}
  </View>
);
