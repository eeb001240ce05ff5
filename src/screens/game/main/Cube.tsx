import {View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {later} from '#/components/later';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {images} from '#/images/images';
import {utils} from '#/utils';

/** Short screens have less room above the menu. */
const sizeOn = (height: number) => (height < 780 ? 144 : 192);
const CubeFilm = later(async () => (await import('./CubeFilm')).CubeFilm);

/** The game's cube: it turns on Android, elsewhere it stands still. */
export function Cube() {
  const size = sizeOn(utils.getTrueScreenHeight());
  return (
    <View style={{width: size, height: size, alignSelf: 'center', pointerEvents: 'none'}}>
      {utils.getPlatform() === 'android' ? (
        <CubeFilm size={size} />
      ) : (
        <Animated.View entering={FadeIn.delay(200)}>
          <QvBaseImage source={images.cube} width={size} height={size} />
        </Animated.View>
      )}
    </View>
  );
}
