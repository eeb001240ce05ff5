/*
 * Shows one coin: a header with portfolio and pin buttons, its card, and the tabs with its pages.
 * `CoinScreen` holds the current page and loads the data through `useCoinData`, then hands them to
 * the pages by context. The outer component keys it by the coin's id, so page, data and opening
 * report start afresh for another coin.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {CoinCard} from '#/components/coins/CoinCard';
import {CoinTabs} from '#/components/coins/CoinTabs';
import {openInFolio, reportPin, useIsInMainFolio} from '#/components/coins/coinActions';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoInternet} from '#/components/loaders/NoInternet';
import {outOfReach} from '#/components/paging/outOfReach';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {coinsPinCoinAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {CoinDataContext, useCoinData} from './coinData';
import {CHART_PAGE, pageKeys, PRICES_PAGE, renderPage} from './CoinPages';
import {pageName, reportChart, shortPageName, usePageViews} from './coinReports';

/** A coin with its alerts, its chart, its prices, and what is written about it. Another coin begins anew. */
export const CoinInfoScreen = (props: ScreenProps<'CoinInfoScreen'>) => (
  <CoinScreen key={props.route.params.item.id} {...props} />
);

function CoinScreen({navigation, route}: ScreenProps<'CoinInfoScreen'>) {
  const {getColor, getStyle} = useApp();
  const dispatch = useAppDispatch();
  // The route may name the page to start with; otherwise it is the chart.
  const {item, page: firstPage = CHART_PAGE} = route.params;
  const [page, setPage] = useState(firstPage);
  // Opening directly on the prices never passes through `turnTo`, so the wish for exchanges must
  // already be set here.
  const [wantsExchanges, setWantsExchanges] = useState(firstPage === PRICES_PAGE);
  const data = useCoinData(item, {wantsExchanges});
  // `currencies` is taken out only to keep it from the card, which receives the rest; `alerted`
  // serves the tabs.
  const {currencies: _, alerted, ...figures} = useCoinFigures();
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const isPinned = useAppSelector(({app}) => app.pinned_coins.includes(item.id));
  const inFolio = useIsInMainFolio(item.id);
  usePageViews(item, page);
  // As an effect event it reads the current item without being a dependency, so the effect below
  // reports on mounting and not on each later change.
  const reportOpening = useEffectEvent(() => reportChart(item));
  useEffect(() => reportOpening(), []);

  const turnTo = (index: number) => {
    setPage(index);
    // It is never set back: once the prices have been visited, the exchanges stay wanted on the
    // other pages too.
    if (index === PRICES_PAGE) setWantsExchanges(true);
  };
  // The pin is looked up by the id of the route's item, the same id that `isPinned` is read with,
  // so the button follows the store after the dispatch.
  const pin = () => {
    reportPin(item, shortPageName(page));
    dispatch(coinsPinCoinAction({id: item.id}));
  };
  // Without a connection the tabs stay mounted beneath the cover, out of reach, so the page and
  // what was loaded aren't lost. The header and the card remain usable, and the cover offers to
  // load everything again.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header
        onBack={navigation.goBack}
        inFolio={inFolio}
        onFolioPress={() => openInFolio(navigation, data.coin, pageName(page))}
        isPinned={isPinned}
        onPinPress={pin}
      />
      <CoinCard short noShadow item={data.coin} {...figures} style={getStyle(styles.coin)} />
      <View style={{flex: 1}}>
        <View style={{flex: 1}} {...(!connected && outOfReach)}>
          <CoinDataContext value={data}>
            <CoinTabs
              tabs={AppConstants.coinInfoTabs}
              keys={pageKeys}
              renderPage={renderPage}
              page={page}
              onPageChange={turnTo}
              hasAlerts={alerted.includes(item.id)}
            />
          </CoinDataContext>
        </View>
        {connected ? null : (
          <View style={getStyle(styles.cover)}>
            <NoInternet errorType="connection" onReload={data.getAllData} />
          </View>
        )}
      </View>
    </ScreenWrapper>
  );
}

/**
 * The cover is placed absolutely within the box around the tabs, so it leaves the header and the
 * card free.
 */
const styles = styleTable({
  coin: {
    marginTop: 10,
    marginBottom: 24,
    // Without a visible edge the picture itself stands above the chips.
    marginStart: 7,
    borderRadius: 0,
    backgroundColor: 'contentBackground',
  },
  cover: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, backgroundColor: 'contentBackground'},
});
