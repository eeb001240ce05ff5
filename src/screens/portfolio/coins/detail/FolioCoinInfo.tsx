/*
 * Lays out the figures of one holding in a card, followed by the text about the coin and, when its
 * time is known, the source of the data. The values arrive computed; here they are only formatted
 * and given the currency symbol. `Figure` pairs a label with a value, `Source` does the same in
 * small print.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {CoinAbout} from '#/components/charts/CoinAbout';
import {PriceDynamic} from '#/components/coins/PriceDynamic';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import type {ComputedCoin} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  /**
   * The description is passed on to `CoinAbout` with the rest; the card itself doesn't use it.
   */
  data: ComputedCoin & {description?: string | null};
  currencySymbol: string;
  /** Unix seconds. */
  lastUpdated?: number;
};

/** What the holding has come to, and what the market says about its coin. */
export function FolioCoinInfo({data, currencySymbol, lastUpdated}: Props) {
  const {getStyle, lang} = useApp();
  // Market cap and volume set `whole`, the two prices don't. The result goes through
  // `utils.money`, so the symbol is placed in the same way as in the balance.
  const amount = (n: number, whole = false) =>
    utils.money(currencySymbol, String(utils.formatNumber({n, replaceTrailing: whole})));
  // The last row is left out when `lastUpdated` is missing, and also when it is 0.
  return (
    <View style={getStyle(styles.page)}>
      <ShadowContainer softShadow style={getStyle(styles.card)}>
        <View style={getStyle(styles.row)}>
          <Figure label={lang('portfolio.detail.balance')}>
            <QVText numberOfLines={4} ellipsizeMode="middle" style={getStyle(styles.balance)}>
              {utils.money(currencySymbol, utils.amountText(data.computedBalance))}
            </QVText>
          </Figure>
          <Figure atEnd label={`${lang('portfolio.topView.profit')} (${lang('portfolioSort.purchase')})`}>
            <View style={getStyle(styles.pills)}>
              <PriceDynamic value={data.computedPercentProfit} precision={2} />
              <PriceDynamic
                value={data.computedCurrencyProfit}
                prefix={utils.money(currencySymbol, '')}
                postfix=""
              />
            </View>
          </Figure>
        </View>
        <View style={getStyle(styles.row)}>
          <Figure label={lang('portfolio.detail.averagePurchasePrice')}>
            {amount(data.computedAvgPrice)}
          </Figure>
          <Figure atEnd label={lang('portfolio.detail.currentPrice')}>
            {amount(data.computedPrice)}
          </Figure>
        </View>
        <Figure label={lang('portfolio.detail.marketCap')}>{amount(data.computedMarketCap, true)}</Figure>
        <Figure label={`${lang('coins.sort.volume')} ${lang('period.hour24')}`}>
          {amount(data.computedVolume, true)}
        </Figure>
      </ShadowContainer>
      <CoinAbout data={data} />
      {lastUpdated ? (
        <View style={getStyle(styles.row)}>
          <Source label={lang('portfolio.detail.dataFrom')} text={lang('portfolio.detail.coinMarketCap')} />
          <Source
            atEnd
            label={utils.deCapitalize(lang('portfolio.detail.lastUpdate'))}
            text={utils.longDate(lastUpdated)}
          />
        </View>
      ) : null}
    </View>
  );
}

type FigureProps = {label: string; children: ReactNode; atEnd?: boolean};

/**
 * A string gets the common value style and at most two lines. Anything else is drawn as it is and
 * must bring its own text component, as the balance and the profit pills do: a bare number would
 * stand directly in a `View`, which React Native refuses. Text mixed with an expression would
 * arrive as an array and fail the string check too.
 */
function Figure({label, children, atEnd}: FigureProps) {
  const {getStyle} = useApp();
  // `alignItems` only places the label's box; a label that wraps needs `textAlign` as well to end
  // at the right.
  return (
    <View style={getStyle(atEnd ? styles.end : styles.start)}>
      <QVText style={[getStyle(styles.label), atEnd && {textAlign: 'right'}]}>{label}</QVText>
      {typeof children === 'string' ? (
        <QVText numberOfLines={2} style={getStyle(styles.value)}>
          {children}
        </QVText>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * Both lines share one small style, so unlike in `Figure` no kind of content has to be told apart.
 */
function Source({label, text, atEnd}: {label: string; text: string; atEnd?: boolean}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(atEnd ? styles.end : styles.start)}>
      <QVText style={getStyle(styles.source)}>{label}</QVText>
      <QVText style={getStyle(styles.source)}>{text}</QVText>
    </View>
  );
}

/**
 * Stands outside the table because `balance` builds on it, replacing size 14 by 18 and line height
 * 20 by 26 and keeping font and colour. `as const` keeps the colour name a literal type.
 */
const value = {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white'} as const;

/**
 * The automatic start margin of `end` takes up the free space, so such a figure stays at the far
 * edge even when it has wrapped onto its own line.
 */
const styles = styleTable({
  page: {padding: 16, gap: 16},
  card: {padding: 16, gap: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  // A large font gives each figure a line of its own.
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 16},
  start: {flexShrink: 1, alignItems: 'flex-start'},
  end: {flexShrink: 1, marginStart: 'auto', alignItems: 'flex-end'},
  label: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
  value,
  balance: {...value, fontSize: 18, lineHeight: 26},
  pills: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 4, marginTop: 4},
  source: {fontSize: 10, lineHeight: 14, fontFamily: font(400), color: 'medium_light'},
});
