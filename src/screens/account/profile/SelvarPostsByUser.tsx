/*
 * Shows the posts of the profile's user as a paged list. Signed-out readers get an empty list of
 * the type "no_auth", and no request is made for them.
 */
import {View} from 'react-native';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk} from '#/store/hooks/useNeeded';
import {usePagedList} from '#/store/hooks/usePagedList';
import {selectors} from '#/store/selectors';
import {selvarPostListRequestAction} from '#/store/slices/selvar';
import {useShownProfile} from './useProfile';

/**
 * Kept outside the component, as the header below is, so that both stay the same objects between
 * renders.
 */
const noPosts = {rows: []};
const header = <View style={{height: 8}} />;

/** What the user has posted, for signed-in readers. */
export function SelvarPostsByUser() {
  const {id} = useShownProfile();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isPlatformOn = useAppSelector(selectors.selvarEnabled);
  useSelvarStart();
  // Posts are held by user id, so each profile reads its own list. The request names the same id
  // as author and the same `reducer` key that `held` reads from.
  const posts = usePagedList({
    held: ({selvar}) => selvar.selvar_posts_by_user[id],
    ask: page =>
      isSignedIn
        ? selvarPostListRequestAction({
            page,
            query: '',
            isSearch: true,
            reducer: 'selvar_posts_by_user',
            forcedSearchParams: {authors: [{id}]},
          })
        : null,
    begins: useCanAsk(),
  });
  // Posts already in the store are hidden too while the reader is signed out or the platform is
  // off.
  return (
    <SelvarPostList
      posts={isSignedIn && isPlatformOn ? posts : noPosts}
      type={isSignedIn ? 'user_posts' : 'no_auth'}
      customHeader={header}
    />
  );
}
