/*
 * Lists a coin's figures in rows of label and value and ends with its description. statRows
 * decides which rows there are, with their order, values and colours; here the labels are
 * translated and the rows drawn.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import {CoinAbout} from './CoinAbout';
import {statRows} from './statRows';

type Props = {data: Partial<CoinItem>; style?: StyleProp<ViewStyle>};

/** What the market says about a coin, and what it is. */
export function CoinStats({data, style}: Props) {
  const {getStyle, lang} = useApp();
  // Only null or undefined becomes the text for no value; an empty string would stay as it is. A
  // row with a colour of its own also gets full opacity, as 0.8 would dull it.
  return (
    <View style={style}>
      {statRows(data).map(({field, label, value, color}) => (
        <View key={field} style={getStyle(styles.row)}>
          <QVText style={getStyle(styles.label)}>{lang(label)}</QVText>
          <QVText style={[getStyle(styles.value), color ? {color, opacity: 1} : null]}>
            {value ?? lang('coinMarketCap.none')}
          </QVText>
        </View>
      ))}
      <View style={{height: 16}} />
      <CoinAbout data={data} />
    </View>
  );
}

const text = {fontSize: 12, lineHeight: 16, flexShrink: 1} as const;

const styles = styleTable({
  row: {flexDirection: 'row', justifyContent: 'space-between', columnGap: 16, paddingVertical: 8},
  label: {...text, fontFamily: font(400), color: 'dark_light'},
  value: {...text, fontFamily: font(600), color: 'dark_white', opacity: 0.8},
});
