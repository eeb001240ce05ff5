/*
 * Draws one row with a radio button for each chart filter and a toggle for the chart's kind. It
 * keeps no state: the settings come in as props, presses go out through the two callbacks, and a
 * press shows in the row once new settings come back. While disabled is set the filters can't be
 * pressed, but the toggle still works, so that there is a way back to the line.
 */
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Reach} from '#/components/touch/Reach';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ChartSettings} from '#/types/settings';

type Props = {
  chartSettings: Pick<ChartSettings, 'type' | 'filter'>;
  /** Candles show only prices. */
  disabled: boolean;
  /**
   * Gets the key of the pressed filter, also when it is the one already picked.
   */
  onChangeFilter: (filter: string) => void;
  onChangeType: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The choices are 29 high; a finger needs 44. */
const REACH = 8;

/** Chooses what a line shows, and changes between line and candles. */
export function ChartFilter({chartSettings, disabled, onChangeFilter, onChangeType, style}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  // The toggle shows and names the kind it leads to: on a line it has the bar icon and says
  // candleChart.
  const isLine = chartSettings.type === 'line';
  // Gives the box and the text style as a pair. Disabled is asked first, so a stored choice isn't
  // highlighted while candles are shown; aria-checked below follows the same rule.
  const look = (isPicked: boolean) => {
    if (disabled) return [styles.disabled, styles.disabledText] as const;
    return isPicked ? ([styles.picked, styles.pickedText] as const) : ([styles.button, styles.text] as const);
  };
  return (
    <View role="radiogroup" style={[getStyle(styles.row), style]}>
      {AppConstants.chartFilters.map(({key, label}) => {
        const isPicked = key === chartSettings.filter;
        const [box, text] = look(isPicked);
        return (
          <Pressable
            key={key}
            role="radio"
            aria-checked={isPicked && !disabled}
            disabled={disabled}
            onPress={() => onChangeFilter(key)}
            hitSlop={{top: REACH, bottom: REACH}}
            style={getStyle(box)}
          >
            <Reach by={REACH} sides={0} />
            <QVText numberOfLines={1} style={getStyle(text)}>
              {lang(label)}
            </QVText>
          </Pressable>
        );
      })}
      <Ripple
        role="button"
        aria-label={say(isLine ? 'candleChart' : 'lineChart')}
        onPress={onChangeType}
        hitSlop={REACH}
        style={getStyle(styles.toggle)}
      >
        <Reach by={REACH} sides={4} />
        <Icon name={isLine ? 'bar_chart' : 'line_chart'} size={20} color={getColor('dark_white')} />
      </Ripple>
    </View>
  );
}

/**
 * Shared by all three looks, so that a change of look moves nothing; flex 1 gives the filters
 * equal shares of the width left by the toggle.
 */
const button = {
  flex: 1,
  minHeight: 29,
  paddingHorizontal: 4,
  borderRadius: 4,
  alignItems: 'center',
  justifyContent: 'center',
} as const;
const text = {fontSize: 12, lineHeight: 16, maxFontSize: 13, fontFamily: font(500)} as const;

const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: 5, paddingHorizontal: 16},
  button: {...button, backgroundColor: 'contentBackground'},
  picked: {...button, backgroundColor: 'dark_white'},
  disabled: button,
  text: {...text, color: 'qvLight'},
  pickedText: {...text, color: 'white_dark'},
  disabledText: {...text, color: 'light_medium'},
  toggle: {width: 35, height: 29, alignItems: 'center', justifyContent: 'center'},
});
