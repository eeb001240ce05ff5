/*
 * Shows the posts about one coin, loaded page by page. The sign-in flag counts twice, for whether
 * a page is asked for and for whether the held posts reach the list, while the platform flag
 * decides the latter alone.
 */
import {View} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {usePagedList} from '#/store/hooks/usePagedList';
import {selectors} from '#/store/selectors';
import {selvarTickerPostsRequestAction} from '#/store/slices/selvar';

/**
 * This and the header are made once, so the list gets the same objects at each render.
 */
const noPosts = {rows: []};
const header = <View style={{height: 8}} />;

/** The page with the posts about a coin, for signed-in users. */
export function CoinTabSelvar({coinId, canAsk}: {coinId: number; canAsk: boolean}) {
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isPlatformOn = useAppSelector(selectors.selvarEnabled);
  useSelvarStart();
  const posts = usePagedList({
    held: ({selvar}) => selvar.selvar_posts_by_coin[coinId],
    // Signed out, there is null in place of an action, even when canAsk is true.
    ask: page =>
      isSignedIn
        ? selvarTickerPostsRequestAction({page, ticker_id: coinId, reducer: 'selvar_posts_by_coin'})
        : null,
    begins: canAsk,
  });
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} />
      <SelvarPostList
        posts={isSignedIn && isPlatformOn ? posts : noPosts}
        type={isSignedIn ? undefined : 'no_auth'}
        customHeader={header}
        analyticsScreen="Coin Selvar"
      />
    </View>
  );
}
