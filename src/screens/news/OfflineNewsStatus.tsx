/*
 * Draws one bar in three forms: nothing, a button, or a progress bar that can be cancelled.
 * useOfflineDownload decides which and supplies the actions. The progress bar reads its percentage
 * from the store itself. It draws its label twice, one copy over the other, and the filled part
 * shows its own copy only as far as it reaches.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {useOfflineDownload} from './useOfflineDownload';

/** The bar that saves the articles of the last day; it takes no room while offline reading is off. */
export function OfflineNewsStatus() {
  const {getColor, getStyle, lang} = useApp();
  const {isShown, isRunning, status, start, cancel} = useOfflineDownload();
  if (!isShown) return null;
  if (isRunning) return <Progress onCancel={cancel} />;
  // The button can be pressed only when ready. When done it turns yellow with a tick, when waiting
  // it is pale, and in both cases a press does nothing.
  const isDone = status === 'done';
  return (
    <View style={getStyle(styles.bar)}>
      <DebouncedTouchable
        aria-disabled={status !== 'ready'}
        disabled={status !== 'ready'}
        onPress={start}
        style={[
          getStyle(styles.button),
          isDone && {backgroundColor: getColor('qvYellow')},
          status === 'waiting' && getStyle(styles.waiting),
        ]}
      >
        {isDone ? <Icon name="check_sharp" size={12} color={getColor('qvDark')} /> : null}
        <QVText numberOfLines={1} style={[getStyle(styles.text), isDone && {color: getColor('qvDark')}]}>
          {lang(isDone ? 'offline.allNewsDownloaded' : 'offline.download')}
        </QVText>
      </DebouncedTouchable>
    </View>
  );
}

/**
 * The layers lie in the order they are drawn: the slanted edge, the light label, then the filled
 * part with the dark label. At 40 percent the fill covers the first 40 percent of the track and
 * the slant begins right there.
 */
function Progress({onCancel}: {onCancel: () => void}) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const percent = useAppSelector(({pro}) => pro.download_progress);
  // The width within the track's borders, 0 until the first layout. A track measured at 300 gives
  // labels of 298.
  const [width, setWidth] = useState(0);
  // Both copies get the full inner width in points. If the second took its width from the fill,
  // its text would be shortened and shifted, and the letters would no longer lie on those of the
  // first.
  const label = (color: string) => (
    <QVText
      numberOfLines={1}
      ellipsizeMode="middle"
      style={[getStyle(styles.progressText), {width, maxWidth: width, color}]}
    >
      {`${lang('offlineNews.load.progress')}...`}
    </QVText>
  );
  // Fill and slant are placed from the start and not from the left, so progress runs from the
  // right in right-to-left languages.
  return (
    <View style={getStyle(styles.bar)}>
      <View
        role="progressbar"
        aria-valuenow={percent}
        onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width - 2 * BORDER)}
        style={getStyle(styles.track)}
      >
        <View style={[getStyle(styles.slant), {start: `${percent}%`}]}>
          <Icon name="right_angle_triangle" size={SLANT} color={getColor('qvYellow')} rtl />
        </View>
        {label(getColor('dark_white'))}
        {/* The same text again, in a colour that can be read on the filled part. */}
        <View aria-hidden style={[getStyle(styles.fill), {width: `${percent}%`}]}>
          {label(getColor('qvDark'))}
        </View>
      </View>
      <DebouncedTouchable
        aria-label={say('close')}
        hitSlop={8}
        onPress={onCancel}
        style={getStyle(styles.close)}
      >
        <Icon name="close" size={10} color={getColor('dark_white')} />
      </DebouncedTouchable>
    </View>
  );
}

/**
 * Shared by the bar, its button, the track and the round close button, so the bar keeps its height
 * when a download starts or ends.
 */
const HEIGHT = 32;
/**
 * Also taken off the measured width and used to shift the slant, so all three stay right if it
 * changes.
 */
const BORDER = 1;
/**
 * As high as the whole track. The track's inner height is 32 - 2 = 30, and an absolute child is
 * placed inside the border, so the slant starts 1 above and ends 1 below it, leaving no gap.
 */
const SLANT = 32;
/**
 * The constant assertion keeps the colour's name a literal type instead of any string. Half the
 * height as radius makes the ends round.
 */
const outline = {
  height: HEIGHT,
  borderRadius: HEIGHT / 2,
  borderWidth: BORDER,
  borderColor: 'qvYellow',
} as const;
/**
 * Common to the button and both progress labels, so the text looks the same before and during a
 * download.
 */
const text = {
  fontSize: 12,
  lineHeight: 16,
  maxFontSize: 15,
  fontFamily: font(500),
  color: 'dark_white',
} as const;

/**
 * The track must cut off what overflows, or the slant would stick out of its round end. The fill
 * must do so as well, since its label is wider than the fill itself at less than 100 percent.
 */
const styles = styleTable({
  bar: {flexDirection: 'row', alignItems: 'center', gap: 8, height: HEIGHT, marginHorizontal: 16},
  button: {
    ...outline,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
  waiting: {opacity: 0.5, borderColor: 'qvLight', backgroundColor: 'qvLight'},
  text: {...text, flexShrink: 1},
  track: {...outline, flex: 1, justifyContent: 'center', overflow: 'hidden'},
  fill: {
    position: 'absolute',
    start: 0,
    height: '100%',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: 'qvYellow',
  },
  slant: {position: 'absolute', top: -BORDER},
  progressText: {...text, textAlign: 'center', paddingHorizontal: 16},
  close: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEIGHT / 2,
    backgroundColor: 'separator',
  },
});
