/*
 * Joins the strip of rubrics with the pager below it. A tap on the strip turns the pager through
 * its handle, and the pager's shared position moves the strip. A finished turn is reported to
 * useTabsInStep, which also gets the handle and the first page.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {FadeLine} from '#/components/layout/FadeLine';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {store} from '#/store/store';
import type {NewsTab} from '#/types/news';
import {NewsCategories} from './NewsCategories';
import {startPlace} from './newsLists';
import {NewsPage} from './NewsPages';
import {OfflineNewsStatus} from './OfflineNewsStatus';
import {useFreshNews} from './useFreshNews';
import {useTabsInStep} from './useTabsInStep';

type Props = {routes: NewsTab[]; goToNewsSettings: () => void};

/** The rubrics side by side, each with its list. */
export function NewsView({routes, goToNewsSettings}: Props) {
  const pager = useRef<PagerHandle>(null);
  // Read once and without a subscription: a later change of the stored key must not move the page
  // the pager began with.
  const [firstPage] = useState(() => startPlace(routes, store.getState().app.news_tab_key));
  // Starts at the same page as the pager, or the strip would mark the wrong rubric until the first
  // turn.
  const position = useSharedValue(firstPage);
  const turnedTo = useTabsInStep(routes, pager, firstPage);
  useFreshNews();

  const renderPage = (index: number) => {
    // The index is safe to use because the pager's keys come from the same routes in the same
    // order.
    const {key, nameEn} = routes[index];
    return <NewsPage rubric={key} analyticsTabName={nameEn} />;
  };
  return (
    <View style={{flex: 1}}>
      <NewsCategories
        routes={routes}
        position={position}
        goToPage={index => pager.current?.goToPage(index)}
        goToNewsSettings={goToNewsSettings}
      />
      <OfflineNewsStatus />
      <FadeLine height={4} fadeHeight={8} />
      <Pager
        ref={pager}
        keys={routes.map(({key}) => String(key))}
        renderPage={renderPage}
        position={position}
        initialPage={firstPage}
        onPageChange={turnedTo}
      />
    </View>
  );
}
