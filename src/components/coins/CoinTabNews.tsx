/*
 * Joins a coin's paged news from the store to the list that draws it, passing on the rows, the
 * loading and error flags, and the callbacks for a reload and further pages.
 */
import {View} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import {NewsList} from '#/components/news/NewsList';
import {useApp} from '#/components/useApp';
import {usePagedList} from '#/store/hooks/usePagedList';
import {newsByCoinRequestAction} from '#/store/slices/news';
import type {NewsItem} from '#/types/news';

const FROM = 'Coin News';

/** The page with a coin's news. */
export function CoinTabNews({coinId, canAsk}: {coinId: number; canAsk: boolean}) {
  const {open} = useApp();
  const news = usePagedList({
    held: state => state.news.news_by_coin_payload[coinId],
    ask: page => newsByCoinRequestAction({coin_id: coinId, page}),
    begins: canAsk,
  });
  const react = (item: NewsItem) =>
    open({type: 'react', value: {newsData: item, fromScreen: FROM, isVisible: true, selvar: false}});
  // every() is true for no rows at all, so an empty list counts as having no news just as one with
  // nothing but advertising does; fetching tells whether a request is still running.
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} />
      <NewsList
        newsData={{items: news.rows}}
        hasNoNews={news.rows.every(({type}) => type === 'advertising')}
        fetching={news.loading !== null}
        error={news.hasFailed}
        getNewsCards={news.reload}
        onLoadMore={news.loadMore}
        onReact={react}
        analyticsTabName={FROM}
        paddingTop={8}
      />
    </View>
  );
}
