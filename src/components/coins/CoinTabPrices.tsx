/*
 * Shows what a coin costs at exchanges, with rows that come from a cached file and not through
 * props. The coin, the currency and the sort settings make up both the file's name and the
 * argument of its reader, so another sort or currency leads to another file. The props about the
 * request tell which state to show: rows come first, then a loader, then the failure or the empty
 * text. Rows go to a list that grows by slices as the user scrolls, and a tap on one opens the
 * exchange's website and reports the click to the parent.
 */
import {useState} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {FlashList} from '#/platform/drawing/flashList';
import {openLink} from '#/platform/exchange/links';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ExchangePriceRow, ExchangeSortField} from '#/types/coins';
import type {RowSort} from '#/types/settings';
import {utils} from '#/utils';
import {ExchangesCard} from './ExchangesCard';
import {SortRow, type SortReport} from './SortRow';
import {useCoinFile} from './useCoinFile';

type Props = {
  coinId: number;
  /** The coin's. */
  symbol: string;
  currencyName: string;
  currencySymbol: string;
  exchangesSettings: RowSort;
  /** The request that writes the list's file is under way, or has failed. */
  exchangeFetching: boolean;
  exchangeError: boolean;
  onReload: () => void;
  onExchangeSort: (report: SortReport) => void;
  onExchangeClick: (click: {coin_id: number; exchange_id: number; item: ExchangePriceRow}) => void;
  style?: StyleProp<ViewStyle>;
};

const SLICE = 30;

/** The page with what a coin costs at each exchange. */
export function CoinTabPrices({
  coinId,
  symbol,
  currencyName,
  currencySymbol,
  exchangesSettings,
  exchangeFetching,
  exchangeError,
  onReload,
  onExchangeSort,
  onExchangeClick,
  style,
}: Props) {
  const {order, sort_by} = exchangesSettings;
  // The name below joins these values in the order they are written here: coin 1, 'USD', a sort by
  // 'price' and no order give 1_USD_price_asc. Moving or adding a field changes the name.
  const file = {
    coin_id: coinId,
    currency: currencyName,
    sortBy: sort_by as ExchangeSortField,
    sortDir: order ?? 'asc',
  };
  const {rows, former} = useCoinFile<ExchangePriceRow>({
    name: Object.values(file).join('_'),
    read: () => utils.getCachedExchanges(file),
    isFetching: exchangeFetching,
    hasFailed: exchangeError,
  });
  // Former rows stand in just while rows is missing. An empty array isn't replaced, so a file
  // without exchanges doesn't leave old prices on the screen.
  const shown = rows ?? former ?? [];
  const isLoading = !rows || exchangeFetching;

  const open = (item: ExchangePriceRow) => {
    // A website without a recognisable host name makes the tap do nothing: no page opens and no
    // click is reported.
    if (!utils.getHostnameFromRegex(item.website)) return;
    // The opening isn't awaited, so the click is reported without knowing how it ended.
    void openLink(item.website);
    onExchangeClick({coin_id: coinId, exchange_id: item.id, item});
  };
  const content = () => {
    if (shown.length)
      return (
        <ExchangesList data={shown} symbol={symbol} currencySymbol={currencySymbol} onExchangeClick={open} />
      );
    if (isLoading) return <BlockLoader type="coin_prices" noZIndex />;
    // Reached just when rows is an empty array and no request is running, as missing rows count as
    // loading above.
    return exchangeError ? <NoInternet onReload={onReload} /> : <NoExchanges />;
  };
  return (
    <View style={[{flex: 1, paddingTop: 8}, style]}>
      <SortRow
        ascDesc
        filters={AppConstants.coinExchangeFilters}
        currentSettings={exchangesSettings}
        onSort={onExchangeSort}
      />
      <FadeLine height={10} />
      <View style={{flex: 1}}>{content()}</View>
    </View>
  );
}

type ListProps = {
  data: ExchangePriceRow[];
  symbol: string;
  currencySymbol: string;
  onExchangeClick: (item: ExchangePriceRow) => void;
};

function ExchangesList({data, symbol, currencySymbol, onExchangeClick}: ListProps) {
  // Another list begins with its first rows.
  const [{of, count}, setSlice] = useState({of: data, count: SLICE});
  // The count holds for the very array it was set with; for another one it is ignored at once,
  // with no effect to reset it. With 80 rows the end goes from 30 to 60 to 90, where slice() stops
  // at 80 and no further step is taken.
  const end = of === data ? count : SLICE;
  return (
    <FlashList
      data={data.slice(0, end)}
      keyExtractor={(_, index) => String(index)}
      renderItem={({item}) => (
        <ExchangesCard
          item={item}
          symbol={symbol}
          currencySymbol={currencySymbol}
          onPress={onExchangeClick}
        />
      )}
      onEndReachedThreshold={0.01}
      onEndReached={() => {
        if (end < data.length) setSlice({of: data, count: end + SLICE});
      }}
      contentContainerStyle={{paddingTop: 6, paddingBottom: 20}}
    />
  );
}

function NoExchanges({style}: {style?: StyleProp<ViewStyle>}) {
  const {getStyle, lang} = useApp();
  return (
    <View style={[getStyle(styles.empty), style]}>
      <QVText style={getStyle(styles.emptyText)}>{lang('coinPrice.noExchanges')}</QVText>
    </View>
  );
}

const styles = styleTable({
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16},
  emptyText: {fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_light', textAlign: 'center'},
});
