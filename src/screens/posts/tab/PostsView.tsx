import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {FadeLine} from '#/components/layout/FadeLine';
import {NoInternet} from '#/components/loaders/NoInternet';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {postTabs} from '#/components/posts/postTabs';
import {askForSelvarStart} from '#/components/posts/useSelvarStart';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {useConnectionBack} from '#/store/useConnectionBack';
import {PostPage} from './PostPage';
import {HOME} from './postPages';

const turnedTo = (place: number) =>
  void store.dispatch(appReducerSetParam({key: 'active_selvar_tab', value: place}));

/** The pages of the posts platform under their tabs. */
export function PostsView() {
  const {lang} = useApp();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const active = useAppSelector(({app}) => app.active_selvar_tab);
  const params = useAppSelector(({app}) => app.selvar_params);
  const hasBookmarks = useAppSelector(({selvar}) => Boolean(selvar.selvar_bookmarks_payload.posts?.length));
  const hasStarted = useAppSelector(({selvar}) => Object.keys(selvar.selvar_init_payload).length > 0);
  const hasFailed = useAppSelector(({selvar}) => selvar.selvar_init_error);
  const pager = useRef<PagerHandle>(null);
  const [firstPage] = useState(() => store.getState().app.active_selvar_tab ?? HOME);
  const position = useSharedValue(firstPage);

  // Another user has other lists.
  useEffect(() => {
    askForSelvarStart();
    if (!isSignedIn) pager.current?.goToPage(HOME);
  }, [isSignedIn]);
  useConnectionBack(() => {
    if (hasFailed) askForSelvarStart();
  });

  if (hasFailed && !hasStarted) return <NoInternet onReload={askForSelvarStart} />;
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
        renderPage={index => <PostPage tab={tabs[index].key} />}
        position={position}
        initialPage={firstPage}
        onPageChange={turnedTo}
      />
    </View>
  );
}
