/*
 * Draws a single hint: an arrow and its words, both positioned by `hintPlace` in a layer that
 * fills the screen. The height of the words is measured after the first layout and fed back into
 * the placement, while the delayed entrance is still pending.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {TooltipName} from '#/constants/tooltips';
import {Icon} from '#/icons/Icon';
import {leadingEdge, trailingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ARROW, hintPlace, LINE, type Layer} from './hintPlace';
import type {Hole} from './holes';

type Props = {
  /**
   * Selects both the arrow's icon in the constants and the text in the translations.
   */
  name: TooltipName;
  hole: Hole;
  layer: Layer;
  /** The hints come one after the other; in milliseconds. */
  delay: number;
};

/** What a hint says, and the arrow from there to its hole. */
export function Hint({name, hole, layer, delay}: Props) {
  const {getStyle, lang} = useApp();
  // Known long before the hint appears.
  const [height, setHeight] = useState<number>();
  // Runs with an undefined height on the first pass and again once `onLayout` has reported one.
  const {arrow, turn, words, align} = hintPlace(name, hole, layer, height);
  // Turns the alignment chosen by `hintPlace` into a text style.
  const side = {start: leadingEdge(), center: {textAlign: 'center'}, end: trailingEdge()} as const;
  return (
    <Animated.View entering={FadeInDown.delay(delay)} style={[StyleSheet.absoluteFill, untouched]}>
      <View style={[place, arrow, {transform: turn}]}>
        <Icon name={AppConstants.appTooltips[name].arrow.icon} size={ARROW} />
      </View>
      <View onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)} style={[place, words]}>
        <QVText style={[getStyle(styles.words), side[align]]}>{lang(`tooltips.${name}`)}</QVText>
      </View>
    </Animated.View>
  );
}

const place = {position: 'absolute'} as const;
/**
 * Lets a touch on a hint through to the layer behind it, which closes the hints.
 */
const untouched = {pointerEvents: 'none'} as const;

/**
 * The line height is the constant that `hintPlace` exports, so both stay in step.
 */
const styles = styleTable({
  words: {fontSize: 16, lineHeight: LINE, maxFontSize: 16, fontFamily: font(700), color: 'white'},
});
