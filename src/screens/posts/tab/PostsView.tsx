/*
 * Joins the tab strip and the pager, which share one animated `position`. A press on a tab goes to
 * the pager by index; the pager reports the page it turned to, `turnedTo` writes that place to the
 * store, and the strip takes its active tab from there. The tabs are built from `selvar_params`,
 * so an index becomes a page key only through `tabs[index]`.
 */
import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {FadeLine} from '#/components/layout/FadeLine';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {postTabs} from '#/components/posts/postTabs';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {PostPage} from './PostPage';
import {HOME} from './postPages';

const turnedTo = (place: number) =>
  void store.dispatch(appReducerSetParam({key: 'active_selvar_tab', value: place}));

type Props = {requestStart: (isPull?: boolean) => void};

/** The pages of the posts platform under their tabs. */
export function PostsView({requestStart}: Props) {
  const {lang} = useApp();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const active = useAppSelector(({app}) => app.active_selvar_tab);
  const params = useAppSelector(({app}) => app.selvar_params);
  const hasBookmarks = useAppSelector(({selvar}) => Boolean(selvar.selvar_bookmarks_payload.posts?.length));
  const pager = useRef<PagerHandle>(null);
  // Taken from the store once, without subscribing: later turns change `active`, but the pager's
  // initial page and the start of `position` stay as they were at mount.
  const [firstPage] = useState(() => store.getState().app.active_selvar_tab ?? HOME);
  const position = useSharedValue(firstPage);
  // This runs after the first drawing as well, so a guest with a stored place of 3 is brought to
  // place 1. `HOME` serves as an index here, not as a page key.
  useEffect(() => {
    if (!isSignedIn) pager.current?.goToPage(HOME);
  }, [isSignedIn]);

  const tabs = postTabs(params);
  const titles = tabs.map(({title}) => (title ? lang(title) : ''));
  return (
    <View style={{flex: 1}}>
      <ScrollableCategories
        tabs={titles}
        labels={titles.map(title => title || lang('bookmarks.title'))}
        firstItem={hasBookmarks ? 'bookmark_small_filled' : 'bookmark_small_unfilled'}
        activeTab={active}
        position={position}
        goToPage={index => pager.current?.goToPage(index)}
        style={{flexGrow: 0}}
      />
      <FadeLine height={6} />
      <Pager
        ref={pager}
        keys={tabs.map(({key}) => String(key))}
        renderPage={index => <PostPage tab={tabs[index].key} requestStart={requestStart} />}
        position={position}
        initialPage={firstPage}
        onPageChange={turnedTo}
      />
    </View>
  );
}
