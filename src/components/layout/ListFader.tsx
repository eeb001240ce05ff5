/*
 * Draws its children through an SVG mask whose gradient makes the edges transparent. A reaction to
 * the shared value switches between this mask and a fully open one; only the mask's text changes,
 * so the children keep their place in the tree.
 */
import {useState, type ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useAnimatedReaction, type SharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {SvgMask} from '#/platform/drawing/svgMask';
import {utils} from '#/utils';

type Stops = [number, number, number, number];
type Props = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  /** While this is below a fifth of the screen's height the edges fade; without it they always do. */
  deriveFromValue?: SharedValue<number>;
  heightAdjust?: number;
  /** Where the fading begins and ends, from 0 to 1. */
  customFadeConfig?: Stops;
};

const acrossStops: Stops = [0.2, 0.5, 0.6, 0.8];
/**
 * Full from 1% to 60% of the height, then fading until 90%; the last tenth is hidden.
 */
const downStops: Stops = [0, 0.01, 0.6, 0.9];

const fadingMask = (stops: Stops, horizontal: boolean) => {
  const direction = horizontal ? 'x2="1" y2="0"' : 'x2="0" y2="1"';
  // The index modulo 3 is 0 for the first and the last of the four stops, so these are transparent
  // and the two between are opaque.
  const colors = stops
    .map((at, index) => `<stop offset="${at}" stop-color="#FFF" stop-opacity="${index % 3 ? 1 : 0}"/>`)
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%"><linearGradient id="fade" ${direction}>${colors}</linearGradient><rect width="100%" height="100%" rx="5" fill="url(#fade)"/></svg>`;
};
const openMask =
  '<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%"><rect width="100%" height="100%"/></svg>';

/** Fades the edges of a list or of a row of tabs. */
export function ListFader({
  children,
  style,
  horizontal = false,
  deriveFromValue,
  heightAdjust = 0,
  customFadeConfig,
}: Props) {
  const [isWhole, setWhole] = useState(false);
  const threshold = utils.getTrueScreenHeight() / 5;
  useAnimatedReaction(
    () => deriveFromValue !== undefined && deriveFromValue.value >= threshold,
    (whole, before) => {
      // The reaction runs on the UI thread, where React state can't be set directly. It goes over
      // only when the answer flips, not with each change of the value.
      if (whole !== before) scheduleOnRN(setWhole, whole);
    },
  );
  const stops = customFadeConfig ?? (horizontal ? acrossStops : downStops);
  return (
    <View
      style={[{width: '100%', height: '100%', zIndex: -1, transform: [{translateY: -heightAdjust}]}, style]}
    >
      <SvgMask svg={isWhole ? openMask : fadingMask(stops, horizontal)}>
        <View style={{width: '100%', flexGrow: 1}}>{children}</View>
      </SvgMask>
    </View>
  );
}
