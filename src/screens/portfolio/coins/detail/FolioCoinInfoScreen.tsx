/*
 * Shows one coin of one portfolio: it collects the data with useCoinDetail, hands it to the tab
 * pages through CoinDetailContext, and keeps as its own state the chosen page and whether the
 * delete dialog is open. The exported wrapper builds a key from the coin id and folioEditId, so
 * params for another coin or portfolio mount a fresh screen instead of reusing old state and refs.
 * Deleting the coin only starts the change; the screen leaves later, when the coin has no
 * transactions left.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {CoinTabs} from '#/components/coins/CoinTabs';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {CoinDeleteModal} from '#/components/portfolio/CoinDeleteModal';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {removeCoin} from '../../changes/folioChanges';
import {CoinDeprecated} from './CoinDeprecated';
import {CoinDetailContext, useCoinDetail} from './coinDetail';
import {DETAILS_PAGE, pageKeys, renderPage} from './DetailPages';
import {pageName, reportCoinAction, useChartViews, usePageViews} from './detailReports';
import {FolioPurchaseInfo} from './FolioPurchaseInfo';

/** A coin of a portfolio: what it has come to, its transactions and alerts, and what is written about it. */
export const FolioCoinInfoScreen = (props: ScreenProps<'FolioCoinInfoScreen'>) => (
  <CoinScreen key={`${props.route.params.item.id} ${props.route.params.folioEditId}`} {...props} />
);

function CoinScreen({navigation, route: {params}}: ScreenProps<'FolioCoinInfoScreen'>) {
  const {item, page: firstPage = DETAILS_PAGE, from = ''} = params;
  const {getStyle} = useApp();
  const data = useCoinDetail(params);
  const {figures, folioId, purchases} = data;
  // Boolean() turns a missing or empty list into false, so a change inside the list alone does not
  // render the screen again.
  const hasAlerts = useAppSelector(({alerts}) => Boolean(alerts.by_coin_payload[item.id]?.length));
  const isChanging = useAppSelector(
    ({trevano}) =>
      trevano.folio_fetching ||
      trevano.folio_edit_fetching ||
      trevano.folio_coin_action_fetching ||
      trevano.folio_transaction_fetching,
  );
  // The page from the params is only the starting value; from then on the tabs decide.
  const [page, setPage] = useState(firstPage);
  const [isDeleting, setDeleting] = useState(false);
  usePageViews(item, page, from);
  useChartViews(item);
  // The first params are frozen here, so the effect below reports the opening once and not again
  // when item or from changes.
  const [opening] = useState({item, from, firstPage});
  useEffect(() => {
    if (opening.firstPage === DETAILS_PAGE)
      reportCoinAction(opening.item, {Type: 'Tap', Action: 'ViewPurchases', Screen: opening.from});
  }, [opening]);

  // Without transactions there is no coin. An editor that lies over the screen closes first, by itself.
  const isInFront = useIsFocused();
  // Also true when the portfolio itself is not found, because purchases then falls back to an
  // empty list.
  const isEmpty = !purchases.length;
  // Limits the screen to one goBack. The effect can run again while the screen is still mounted,
  // for example when the focus changes, and a second call would also close the screen beneath.
  const exiting = useRef(false);
  useEffect(() => {
    if (!isEmpty || !isInFront || exiting.current) return;
    exiting.current = true;
    navigation.goBack();
  }, [isEmpty, isInFront, navigation]);

  const remove = () => {
    setDeleting(false);
    reportCoinAction(item, {Type: 'Apply', Action: 'Delete', Screen: pageName(page)});
    // With no portfolio found there is nothing to remove from; the dialog has closed all the same.
    if (folioId !== undefined) removeCoin(folioId, item.id);
  };
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header
        onBack={navigation.goBack}
        onTrashPress={() => {
          reportCoinAction(item, {Type: 'Tap', Action: 'Delete', Screen: pageName(page)});
          setDeleting(true);
        }}
      />
      <FolioPurchaseInfo data={figures} />
      {figures.active === true ? null : <CoinDeprecated />}
      <CoinDetailContext value={data}>
        <CoinTabs
          tabs={AppConstants.folioInfoTabs}
          keys={pageKeys}
          renderPage={renderPage}
          page={page}
          onPageChange={setPage}
          hasAlerts={hasAlerts}
        />
      </CoinDetailContext>
      {isDeleting ? (
        <CoinDeleteModal
          coinData={figures}
          currencySymbol={data.currencySymbol}
          isETH={data.currency === 'ETH'}
          onDeleteCoin={remove}
          hideModal={() => setDeleting(false)}
        />
      ) : null}
      {isChanging ? <LoaderOver /> : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
});
