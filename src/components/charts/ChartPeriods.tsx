/*
 * Shows the chart periods as a row of radio buttons that scrolls sideways when it doesn't fit.
 * Each button reports its width as it is laid out, and the scroll view reports its visible and
 * content widths; from these showPicked works out how far to scroll. It runs after a change of the
 * picked period or of either of the scroll view's widths, so the choice also comes into view once
 * the first layout is known.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Pressable, type ScrollView as Scroller, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {scrollFromStart} from '#/platform/drawing/scrollFromStart';
import {SideScrollView} from '#/platform/drawing/sideScrollView';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ChartSettings} from '#/types/settings';

type Props = {
  chartSettings: Pick<ChartSettings, 'type' | 'period'>;
  onChangePeriod: (period: string) => void;
  style?: StyleProp<ViewStyle>;
};

const GAP = 5;
const SIDE = 16;
/** The buttons are 24 high; a finger needs 44. */
const REACH = 10;

/** The periods of a chart. The chosen one is scrolled into view. */
export function ChartPeriods({chartSettings: {type, period}, onChangePeriod, style}: Props) {
  const {getStyle, lang} = useApp();
  const scroller = useRef<Scroller>(null);
  // In a ref, as a measured button needs no new render; room is state, as its change has to run
  // the effect.
  const widths = useRef<number[]>([]);
  const [room, setRoom] = useState({visible: 0, content: 0});
  // Candles know no period of an hour.
  const periods = type === 'candle' ? AppConstants.chartPeriods.slice(0, -1) : AppConstants.chartPeriods;
  // -1 when the period isn't in the list, as with the last one while candles are shown; then no
  // button is checked and nothing scrolls.
  const picked = periods.findIndex(({label}) => label === period);

  const showPicked = useEffectEvent(() => {
    // The farthest the row can scroll; zero or less means that it fits.
    const most = room.content - room.visible;
    if (picked < 0 || !room.visible || most <= 0) return;
    // The widths and gaps before the picked button: with widths of 40 and index 2 that is 2 × 45 =
    // 90. SIDE is left out, so the button stops 16 from the edge instead of touching it, unless
    // most ends the scroll sooner.
    const before = widths.current.slice(0, picked).reduce((sum, width) => sum + width + GAP, 0);
    scrollFromStart(scroller.current, {offset: Math.min(most, before), most, animated: true});
  });
  useEffect(() => showPicked(), [picked, room]);

  return (
    <SideScrollView
      ref={scroller as never}
      role="radiogroup"
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({nativeEvent}) => {
        const visible = nativeEvent.layout.width;
        setRoom(now => ({...now, visible}));
      }}
      onContentSizeChange={content => setRoom(now => ({...now, content}))}
      contentContainerStyle={getStyle(styles.row)}
      style={[{flexGrow: 0}, style]}
    >
      {periods.map(({label, localized}, index) => (
        <Pressable
          key={label}
          role="radio"
          aria-checked={index === picked}
          hitSlop={{top: REACH, bottom: REACH}}
          onPress={() => onChangePeriod(label)}
          onLayout={({nativeEvent}) => {
            widths.current[index] = nativeEvent.layout.width;
          }}
          style={getStyle(index === picked ? styles.picked : styles.button)}
        >
          <Reach by={REACH} sides={GAP / 2} />
          <QVText numberOfLines={1} style={getStyle(index === picked ? styles.pickedText : styles.text)}>
            {lang(localized)}
          </QVText>
        </Pressable>
      ))}
    </SideScrollView>
  );
}

const button = {
  minWidth: 40,
  minHeight: 24,
  paddingHorizontal: 6,
  borderRadius: 4,
  alignItems: 'center',
  justifyContent: 'center',
} as const;
const text = {fontSize: 12, lineHeight: 16, fontFamily: font(500)} as const;

const styles = styleTable({
  row: {
    minWidth: '100%',
    paddingHorizontal: SIDE,
    paddingVertical: REACH,
    columnGap: GAP,
    justifyContent: 'space-between',
  },
  button,
  picked: {...button, backgroundColor: 'dark_white'},
  text: {...text, color: 'qvLight'},
  pickedText: {...text, color: 'white_dark'},
});
