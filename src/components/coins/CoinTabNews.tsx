import {View} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import {NewsList} from '#/components/news/NewsList';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {newsByCoinRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {useNeeded} from './useNeeded';

const noNews = {items: []};
const FROM = 'Coin News';

/** The page with a coin's news. */
export function CoinTabNews({coinId, canAsk}: {coinId: number; canAsk: boolean}) {
  const {open} = useApp();
  const news = useAppSelector(state => state.news.news_by_coin_payload[coinId]) ?? noNews;
  const first = newsByCoinRequestAction({coin_id: coinId, page: 1});
  const {isLoading, hasFailed, ask, send} = useNeeded(first, canAsk);

  const loadMore = () => {
    const {more = false, page = 0} = store.getState().news.news_by_coin_payload[coinId] ?? {};
    if (more) send(newsByCoinRequestAction({coin_id: coinId, page: page + 1}));
  };
  const react = (item: NewsItem) =>
    open({type: 'react', value: {newsData: item, fromScreen: FROM, isVisible: true, selvar: false}});
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} />
      <NewsList
        newsData={news}
        hasNoNews={news.items.every(({type}) => type === 'advertising')}
        fetching={isLoading}
        error={hasFailed}
        getNewsCards={ask}
        onLoadMore={loadMore}
        onReact={react}
        analyticsTabName={FROM}
      />
    </View>
  );
}
