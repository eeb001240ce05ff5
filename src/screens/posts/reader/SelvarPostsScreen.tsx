/*
 * Chooses between two sources of posts by the type in the route. For 'pod' the rows are read from
 * the start payload in the store; for a hashtag or a coin they are paged in through the matching
 * entry of postKinds. Both end in the same SelvarPostList, with different headers.
 */
import {View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {usePagedList} from '#/store/hooks/usePagedList';
import type {RouteParams, ScreenProps} from '#/types/navigation';
import type {ApiPost} from '#/types/selvar';
import {postKinds} from './postKinds';
import {TagHeader} from './TagHeader';

/** The posts of the day, of a hashtag or of a coin. Another one begins anew. */
export function SelvarPostsScreen({navigation, route}: ScreenProps<'SelvarPostsScreen'>) {
  // A type other than 'pod' needs an item, without which only the header stands. The key joins
  // type and id, as in 'hashtags5' and 'tickers5', so equal ids of different kinds still count as
  // different lists.
  const {type, item} = route.params;
  const {getColor, lang} = useApp();
  useSelvarStart();
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header onBack={navigation.goBack} text={type === 'pod' ? lang('selvar.POD') : ''} />
      {type === 'pod' ? (
        <PostsOfDay />
      ) : item ? (
        <TaggedPosts key={type + item.id} type={type} item={item} />
      ) : null}
    </ScreenWrapper>
  );
}

/**
 * Kept outside the component so that the selector returns the same array each time while there are
 * no posts of the day.
 */
const noPosts: ApiPost[] = [];

/** They came with the platform's start, all at once. */
function PostsOfDay() {
  // Empty until the start payload holds them. No paging is passed to the list, only the rows.
  const rows = useAppSelector(({selvar}) => selvar.selvar_init_payload.postsDay?.posts ?? noPosts);
  useScreenView({Name: 'Selvar Posts of the day'});
  return <SelvarPostList posts={{rows}} customHeader={<View style={{height: 4}} />} />;
}

/**
 * Narrower than the route: 'pod' is ruled out and the item must be there, both of which the screen
 * has checked.
 */
type TaggedProps = {
  type: keyof typeof postKinds;
  item: NonNullable<RouteParams['SelvarPostsScreen']['item']>;
};

function TaggedPosts({type, item}: TaggedProps) {
  const {screen, held, ask, empty} = postKinds[type];
  // The id is bound here, so the hook deals in page numbers only. In the header the item's own
  // count comes first; when it is missing or 0, the count of the fetched list is taken.
  const posts = usePagedList({held, ask: page => ask(item.id, page), empty});
  useScreenView({Name: screen});
  return (
    <SelvarPostList
      posts={posts}
      customHeader={<TagHeader type={type} item={item} count={item.numPosts || posts.list?.numPosts} />}
    />
  );
}
