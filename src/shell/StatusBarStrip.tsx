import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {useStatusBarGround} from '#/platform/drawing/statusBarGround';
import {utils} from '#/utils';

/** The ground of the status bar, while a screen asks for one. */
export function StatusBarStrip() {
  const backgroundColor = useStatusBarGround();
  const height = utils.getStatusBarHeight();
  return backgroundColor ? (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={{position: 'absolute', top: 0, start: 0, end: 0, height, backgroundColor}}
    />
  ) : null;
}
