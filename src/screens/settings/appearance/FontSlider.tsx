/*
 * Turns a touch on the track into a font scale in tenths and draws the thumb where the given scale
 * stands. The one thing it remembers is the measured width. A touch goes through scaleUnder to
 * onMove or onPick, and the thumb moves once the owner passes the new scale back as value.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {adjustable} from '#/components/controls/adjustable';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {placeOf, scaleAt} from './appearance';

type Props = {
  'aria-label': string;
  value: number;
  /** Called while the thumb moves. */
  onMove: (scale: number) => void;
  /** Called when it is let go. */
  onPick: (scale: number) => void;
};

/**
 * The track is inset by half of this at both ends, so the thumb's centre travels over width -
 * THUMB and stays on the track.
 */
const THUMB = 24;
const percent = (scale: number) => Math.round(scale * 100);

/** Chooses the font scale. The thumb jumps to a tap on the track. */
export function FontSlider({'aria-label': label, value, onMove, onPick}: Props) {
  const {getStyle} = useApp();
  const say = useSpoken();
  const [width, setWidth] = useState(0);
  // With a width of 224, x = 172 is 160 of 200, so place 0.8, or 0.2 in a right-to-left layout.
  // Places outside 0 to 1 are left for scaleAt to clamp.
  const scaleUnder = (x: number) => {
    const place = (x - THUMB / 2) / (width - THUMB);
    return scaleAt(utils.isRTL() ? 1 - place : place);
  };
  // With no minimum distance a mere tap counts as a pan. onFinalize also runs when the gesture is
  // cancelled, so a pick follows then too.
  const slide = Gesture.Pan()
    .minDistance(0)
    .runOnJS(true)
    .onBegin(({x}) => onMove(scaleUnder(x)))
    .onUpdate(({x}) => onMove(scaleUnder(x)))
    .onFinalize(({x}) => onPick(scaleUnder(x)));

  const thumb = placeOf(value) * (width - THUMB);
  return (
    <GestureDetector gesture={slide}>
      <View
        {...adjustable({
          label,
          least: percent(AppConstants.minFontMultiplier),
          most: percent(AppConstants.maxFontMultiplier),
          value: percent(value),
          text: `${percent(value)}%`,
          steps: [say('larger'), say('smaller')],
          // A step past either end stays there, because scaleAt clamps the place.
          onStep: by => onPick(scaleAt(placeOf(value + by / 10))),
        })}
        onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
        // Only its width tells where the thumb stands.
        style={[getStyle(styles.area), !width && {opacity: 0}]}
      >
        <View style={getStyle(styles.track)} />
        <View style={[getStyle(styles.track), getStyle(styles.passed), {width: thumb}]} />
        <View style={[getStyle(styles.dot), getStyle(styles.passed), {start: THUMB / 2 - 4}]} />
        <View style={[getStyle(styles.dot), {end: THUMB / 2 - 4}]} />
        <View style={[getStyle(styles.thumb), getStyle(styles.passed), {start: thumb}]} />
      </View>
    </GestureDetector>
  );
}

/**
 * passed has to come after track in a style array: its end 'auto' releases the far edge, so that
 * the given width takes effect.
 */
const styles = styleTable({
  area: {flex: 1, height: 44, justifyContent: 'center', cursor: 'pointer'},
  track: {
    position: 'absolute',
    start: THUMB / 2,
    end: THUMB / 2,
    height: 4,
    borderRadius: 2,
    backgroundColor: 'qvLight',
  },
  passed: {end: 'auto', backgroundColor: 'qvYellow'},
  dot: {position: 'absolute', width: 8, height: 8, borderRadius: 4, backgroundColor: 'qvLight'},
  thumb: {position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2},
});
