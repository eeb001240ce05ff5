/*
 * Shows the figures of one legend entry in two stacked boxes: symbol, value and quantity in the
 * upper one, the share in the lower one. Both lie in a single touchable, so a tap on either calls
 * onPress.
 */
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import type {LegendEntry} from '#/model/folioLegend';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {FitText} from './FitText';
import {shareText} from './shareText';

type Props = {entry: LegendEntry; currencySymbol: string; onPress: () => void};

/**
 * Fixed, so the boxes keep their width whichever coin is chosen.
 */
const WIDTH = 104;
/**
 * What the box's padding of 8 on each side leaves for text: 104 - 16 = 88. It has to change
 * together with that padding, or FitText would fit the texts to a wrong width.
 */
const ROOM = WIDTH - 16;

/** The chosen coin in the middle of the ring. A tap opens it. */
export function ChartCenter({entry, currencySymbol, onPress}: Props) {
  const {getStyle, lang} = useApp();
  const {symbol, computedBalance, quantity, percentage} = entry;
  const value = utils.formatNumber({n: computedBalance, toNearestDecimal: true});
  return (
    <View style={getStyle(styles.place)}>
      <DebouncedTouchable onPress={onPress} style={{gap: 4}}>
        <ShadowContainer style={getStyle(styles.box)}>
          <FitText room={ROOM} style={styles.main}>
            {symbol}
          </FitText>
          <FitText room={ROOM} style={styles.main}>
            {utils.money(currencySymbol, String(value))}
          </FitText>
          <FitText room={ROOM} style={styles.quantity}>
            {`${utils.formatNumber({n: quantity})} ${lang('folio.coinCount', quantity)}`}
          </FitText>
        </ShadowContainer>
        <ShadowContainer style={[getStyle(styles.box), getStyle(styles.shareBox)]}>
          <QVText numberOfLines={1} style={getStyle(styles.main)}>
            {shareText(percentage)}
          </QVText>
        </ShadowContainer>
      </DebouncedTouchable>
    </View>
  );
}

const text = {fontSize: 12, lineHeight: 14, maxFontSize: 15, textAlign: 'center'} as const;

/**
 * The place is taken out of the layout and lies over its surroundings, centred across. The share's
 * box gets shareBox after box, so its 24 and 5 replace the height of 80 and the vertical padding
 * of 8: one line of 14 plus twice 5 makes 24.
 */
const styles = styleTable({
  place: {position: 'absolute', alignSelf: 'center'},
  box: {
    width: WIDTH,
    minHeight: 80,
    gap: 4,
    padding: 8,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'qvMedium',
  },
  shareBox: {minHeight: 24, paddingVertical: 5},
  main: {...text, fontFamily: font(600), color: 'white'},
  quantity: {...text, fontFamily: font(500), color: 'qvLight'},
});
