/*
 * Covers what lies behind a frame with a blur and, where the platform draws none, with a tinted
 * veil instead. Both follow the same `shown` value, so the frame that owns it fades them in and
 * out.
 */
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle, type SharedValue} from 'react-native-reanimated';
import {Blur, drawsBlur} from '#/platform/drawing/blur';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {hex2rgba} from '#/theme/theme';
import {useApp} from '../useApp';
import {useFrame} from './openFrames';

type Props = {
  /** How much of it shows, from 0 to 1. */
  shown: SharedValue<number>;
  blurAmount?: number;
  /**
   * Concerns the blur only; the veil takes the theme from the store.
   */
  isDark?: boolean;
};

/** The blurred screen behind a frame. */
export function Backdrop({shown, blurAmount = 10, isDark = false}: Props) {
  const {ground} = useFrame();
  return (
    <>
      <Blur shown={shown} amount={blurAmount} isDark={isDark} ground={ground} />
      {drawsBlur ? null : <Veil shown={shown} />}
    </>
  );
}

/** Lets white cards stand out from white screens. */
function Veil({shown}: Pick<Props, 'shown'>) {
  const {getColor} = useApp();
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  // Fades the whole layer: at 0.5 the veil has half of its colour's own alpha.
  const fading = useAnimatedStyle(() => ({opacity: shown.value}));
  const veil = {backgroundColor: hex2rgba(getColor('qvDark'), isDark ? 30 : 16)};
  return <Animated.View style={[StyleSheet.absoluteFill, veil, fading]} />;
}
