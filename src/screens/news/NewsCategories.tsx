/*
 * Draws the strip of rubrics above the pager and turns the routes into what the strip needs,
 * either icons with spoken labels or plain titles. The strip and the pager share one position
 * value and the same order of routes, so an index means the same page in both.
 */
import {useState} from 'react';
import {View} from 'react-native';
import type {SharedValue} from 'react-native-reanimated';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {useSpoken} from '#/components/text/useSpoken';
import {BOOKMARKS, FEED, LATEST_TAB, SETTINGS_ICON} from '#/constants/newsLists';
import {bookmarkedAmong} from '#/model/bookmarks';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {NewsTab} from '#/types/news';
import {utils} from '#/utils';
import {startPlace} from './newsLists';

type Props = {
  routes: NewsTab[];
  /** The pager's. */
  position: SharedValue<number>;
  /**
   * Takes an index into the routes, never that of the settings icon, which has its own handler.
   */
  goToPage: (index: number) => void;
  goToNewsSettings: () => void;
};

const MAX_HEIGHT = 50;
/** While these stand first and one of them is open, the strip rests at its start. */
const firstTabs = [BOOKMARKS, FEED, LATEST_TAB];

/** The rubrics above the pages, as icons or by their names. */
export function NewsCategories({routes, position, goToPage, goToNewsSettings}: Props) {
  const say = useSpoken();
  const active = useAppSelector(({app}) => app.news_tab_key);
  const records = useAppSelector(({app}) => app.cached_bookmarks);
  const ids = useAppSelector(({app}) => app.bookmarks_list_payload);
  const hasBookmarks = bookmarkedAmong(records, ids).length > 0;
  // Kept from the first render, so the strip doesn't change its look while it is mounted.
  const [withIcons] = useState(utils.newsCtlgIconsEnabled);
  const settingsIcon = useAppSelector(state => selectors.rubricIcon(state, SETTINGS_ICON));

  const titles = routes.map(({title}) => title);
  // The settings icon is one more tab behind the last route. With 6 routes the pages have the
  // indices 0 to 5, and index 6 is picked out by verify, as the pager has no such page. The labels
  // get their extra entry in the same place, or icons and names would no longer match.
  const look = withIcons
    ? {
        tabs: [...routes.map(({icon}) => icon), settingsIcon],
        labels: [...titles, say('settings')],
        customPressHandler: {verify: (index: number) => index === routes.length, handler: goToNewsSettings},
      }
    : {tabs: titles};
  // True only if the three tabs stand at places 0, 1 and 2 in just this order. With another rubric
  // at place 1 it is false, even while the feed is open.
  const isAtStart =
    firstTabs.includes(active as never) && firstTabs.every((key, index) => routes[index]?.key === key);
  return (
    <View style={{height: MAX_HEIGHT, justifyContent: 'center'}}>
      <ScrollableCategories
        {...look}
        withIcons={withIcons}
        lastIconStyled={withIcons}
        firstItem={hasBookmarks ? 'bookmark_small_filled' : 'bookmark_small_unfilled'}
        preventCenterTab={!withIcons && isAtStart}
        activeTab={startPlace(routes, active)}
        position={position}
        goToPage={goToPage}
      />
    </View>
  );
}
