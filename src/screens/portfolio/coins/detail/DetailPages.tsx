/*
 * Maps the tabs of the coin detail screen to their pages, by index. The pages take no props: those
 * defined here read the coin from `useDetail` and hand it to shared tabs.
 */
import {CoinTabAlerts} from '#/components/coins/CoinTabAlerts';
import {CoinTabNews} from '#/components/coins/CoinTabNews';
import {CoinTabSelvar} from '#/components/coins/CoinTabSelvar';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useDetail} from './coinDetail';
import {FolioTabDetails} from './FolioTabDetails';
import {FolioTabPurchases} from './FolioTabPurchases';

function AlertsPage() {
  const {item, alerts, canAsk, getAllData} = useDetail();
  const connected = useAppSelector(({offline}) => offline.isConnected);
  return connected ? (
    <CoinTabAlerts coinId={item.id} canAsk={canAsk} asked={alerts} />
  ) : (
    <NoInternet errorType="connection" onReload={getAllData} />
  );
}

function NewsPage() {
  const {item, canAsk} = useDetail();
  return <CoinTabNews coinId={item.id} canAsk={canAsk} />;
}

function PostsPage() {
  const {item, canAsk} = useDetail();
  return <CoinTabSelvar coinId={item.id} canAsk={canAsk} />;
}

/**
 * The order of the keys is the order of the pages, and other code gets its indexes from it.
 */
const pages = {
  alerts: AlertsPage,
  details: FolioTabDetails,
  purchases: FolioTabPurchases,
  news: NewsPage,
  posts: PostsPage,
};

export const pageKeys = Object.keys(pages) as (keyof typeof pages)[];
/**
 * It is 1 as long as "details" comes second; being looked up, it follows a reordering.
 */
export const DETAILS_PAGE = pageKeys.indexOf('details');

/**
 * The index must lie within `pageKeys`; beyond it there is no component and React throws.
 */
export function renderPage(index: number) {
  const Page = pages[pageKeys[index]];
  return <Page />;
}
