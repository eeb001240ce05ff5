/*
 * Draws the bookmarked articles by matching two things from the store: the list of bookmarked ids
 * and the records of articles. Ids are requested from the server, records are filled in
 * separately, and either may change without the other. Both are renewed together, once after the
 * screen's transition and again whenever the list asks for its cards.
 */
import {useEffect, useEffectEvent, type ComponentProps} from 'react';
import {NewsList} from '#/components/news/NewsList';
import {useApp} from '#/components/useApp';
import {bookmarkedAmong, idsOf} from '#/model/bookmarks';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {newsBookmarksListRequestAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {fillBookmarks, useIsFilling} from './bookmarkRecords';
import {EmptyPage} from './FeedEmpty';

/**
 * Needs nothing from the component, so the same function serves the first load and the list's own
 * requests.
 */
function refresh() {
  store.dispatch(newsBookmarksListRequestAction({page: 1}));
  fillBookmarks();
}

/**
 * What the pager's page decides; everything else about the list is fixed below, after the spread,
 * and would win over a prop of the same name.
 */
type Props = Pick<
  ComponentProps<typeof NewsList>,
  'rubric' | 'analyticsTabName' | 'isListFocused' | 'loadsAll' | 'onRef' | 'paddingTop'
>;

/** The bookmarked articles, from records on the device: they are there offline and after a restart. */
export function BookmarksList(list: Props) {
  const {open} = useApp();
  const held = useAppSelector(({app}) => app.cached_bookmarks);
  const ids = useAppSelector(({app}) => app.bookmarks_list_payload);
  const isLoading = useAppSelector(({app}) => app.bookmarks_list_fetching);
  const isStarting = useAppSelector(({app}) => app.init_fetching);
  // A missing payload and an empty object both count as signed out, and the list then can't be
  // refreshed.
  const isUser = useAppSelector(({user}) => Object.keys(user.auth_payload ?? {}).length > 0);
  const isFilling = useIsFilling();
  const records = bookmarkedAmong(held, ids);

  // The start's answer brings the list of ids, too.
  const begin = useEffectEvent(() => {
    // As an effect event this reads the records and the starting flag of the moment it runs, after
    // the transition, not those of the first render.
    utils.setCachedReactions(records);
    if (!isStarting) refresh();
  });
  // What afterTransition returns becomes the effect's cleanup. The empty list of dependencies
  // makes this happen once per mount.
  useEffect(() => afterTransition(() => begin()), []);

  return (
    <NewsList
      {...list}
      isBookmarks
      padFooter
      noPagination
      noRefresh={!isUser}
      analyticsScreen="Bookmark"
      newsData={{items: records}}
      itemCount={records.length}
      fetching={isLoading || isFilling}
      // Bookmarks that could not be had are no empty list.
      error={idsOf(ids).length > 0 && !records.length}
      getNewsCards={refresh}
      onReact={(newsData: NewsItem) =>
        open({type: 'react', value: {newsData, isVisible: true, fromScreen: 'Bookmarks', selvar: false}})
      }
      emptyComponent={<EmptyPage title="bookmarks.empty.message" text="bookmarks.empty.desc" />}
    />
  );
}
