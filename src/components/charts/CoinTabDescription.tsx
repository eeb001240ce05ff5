/*
 * Stacks a coin's chart and its statistics in one vertical scroll view below a fixed fade line.
 * infoPayload feeds the statistics, while the remaining props go to CoinChart untouched.
 */
import {ScrollView, View, type StyleProp, type ViewStyle} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import type {CoinItem} from '#/types/coins';
import {CoinChart, type CoinChartProps} from './CoinChart';
import {CoinStats} from './CoinStats';

type Props = CoinChartProps & {
  infoPayload: Partial<CoinItem>;
  style?: StyleProp<ViewStyle>;
};

/** The page with a coin's chart, its figures and its description. */
export function CoinTabDescription({infoPayload, style, ...chart}: Props) {
  // style goes to the scroll view, not to the outer box.
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} />
      <ScrollView style={style} contentContainerStyle={{paddingTop: 8, paddingBottom: 32}}>
        <CoinChart {...chart} />
        <CoinStats data={infoPayload} style={{paddingHorizontal: 16, paddingTop: 16}} />
      </ScrollView>
    </View>
  );
}
