/*
 * Shows the notifications held by useNotifications, narrowed by a filter that lives only in this
 * screen. Rows come from the hook, pass through the filter and reach the list; reading, deleting,
 * refreshing and loading further pages go back to the hook. Two effects act without a touch: one
 * fetches more pages while the filtered list is short, the other marks everything as read once the
 * whole list has been in view. Deleting always goes through a question first.
 */
import type {ViewToken} from '@shopify/flash-list';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {DropDown} from '#/components/input/DropDown';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {FadeLine} from '#/components/layout/FadeLine';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Loader} from '#/components/loaders/Loader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoNotifs} from '#/components/loaders/NoNotifs';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {FlashList} from '#/platform/drawing/flashList';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import type {NotificationItem} from '#/types/notifications';
import {NotifCard} from './NotifCard';
import {filters, ofType, typeLabel, type Filter} from './notificationList';
import {useNotifications} from './useNotifications';

/** A filter may leave so few rows that there is nothing to scroll; then more pages are fetched. */
const SCREENFUL = 10;

/**
 * The list wants string keys; the ids must differ between entries, or rows would be mixed up.
 */
const keyOf = ({id}: NotificationItem) => String(id);

/** What the server has told this device: alerts, comments and news about the user. */
export function NotificationCenterScreen({route, navigation}: ScreenProps<'NotificationCenterScreen'>) {
  const {getStyle, lang} = useApp();
  const center = useNotifications();
  // rows holds what has been loaded under every filter; total goes into the title as it is, so the
  // number there doesn't follow the filter.
  const {rows, total, loading, hasBegun, hasMore, markRead} = center;
  const [filter, setFilter] = useState<Filter>('all');
  // Kept apart from doomed, because an undefined doomed already means "all" and can't also mean
  // that nothing is being asked.
  const [isAsking, setAsking] = useState(false);
  /** What would be deleted: one entry, or without one all of them. */
  const [doomed, setDoomed] = useState<NotificationItem>();
  // How many rows the list last reported as viewable; it is a count for this moment, not a sum
  // over the visit.
  const [visibleCount, setVisibleCount] = useState(0);
  // Starts as true because a fresh list stands at its top before any scroll event has come.
  const [isAtTop, setAtTop] = useState(true);
  const shown = ofType(rows, filter);
  useScreenView({Name: 'Notification Center', FromNotification: route.params?.FromNotification ?? false});

  // With 25 rows loaded and 4 of them left by the filter, 4 < 10 asks for another page. Without
  // hasMore a short list is simply the end, and before hasBegun nothing is known yet.
  const isShort = hasBegun && hasMore && shown.length < SCREENFUL;
  const fillUp = useEffectEvent(() => isShort && center.loadMore());
  // rows.length is needed beside isShort: a page may bring rows of other types only, which leaves
  // isShort true, and the effect has to run again for the next page. It stops when ten rows are
  // shown or hasMore turns false.
  useEffect(() => void fillUp(), [isShort, rows.length]);

  // Who has seen the whole list has read it; once in a visit.
  const wasSeen = useRef(false);
  // All the rows must be viewable at the same time: 6 of 6 count as seen, 7 of 30 don't, even if
  // the user scrolls to the end. Under another filter hidden entries would be marked unseen, so
  // only 'all' qualifies.
  const isSeen = hasBegun && filter === 'all' && shown.length > 0 && visibleCount >= shown.length;
  const see = useEffectEvent(() => {
    // The effect also runs on mount and when isSeen falls back to false, hence the first check.
    // The ref keeps entries that arrive later in the visit from being marked without a touch.
    if (!isSeen || wasSeen.current) return;
    wasSeen.current = true;
    markRead();
  });
  useEffect(() => see(), [isSeen]);

  // Sets doomed on every opening, also to undefined, so that an entry from a cancelled question
  // can't be left over when all are to be deleted.
  const ask = (entry?: NotificationItem) => {
    setDoomed(entry);
    setAsking(true);
  };
  const remove = () => {
    // The deletion isn't awaited: the question closes at once, whatever the outcome. Dismissing it
    // leaves doomed as it is, which is harmless because ask sets it anew.
    void center.remove(doomed);
    setAsking(false);
  };
  // A pull has its own indicator in the refresh wrapper, so the loader in the middle stays away
  // during it.
  const isPulled = loading === 'pull';
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header
        text={lang('notificationCenter.title') + (total ? ` (${total})` : '')}
        onBack={navigation.goBack}
      />
      <View style={getStyle(styles.filter)}>
        <DropDown
          extended
          iconBorder={false}
          items={filters.map(value => ({value, label: typeLabel(value, lang)}))}
          placeholder={typeLabel(filter, lang)}
          tooltip={lang('notification.notifType')}
          onChangeItem={({data}) => setFilter(data.value)}
          containerStyle={[getStyle(styles.field), AppConstants.shadow]}
          textContainerStyle={getStyle(styles.chosen)}
        />
      </View>
      {center.hasFailed && !shown.length ? (
        <NoInternet onReload={center.retry} />
      ) : (
        <View style={{flex: 1}}>
          <FadeLine height={8} />
          {shown.length ? null : (
            <View style={StyleSheet.absoluteFill}>
              {(loading || isShort) && !isPulled ? <Loader style={getStyle(styles.loader)} /> : <NoNotifs />}
            </View>
          )}
          <RefreshableWrapper
            isRecyclingList
            isLoading={isPulled}
            onRefresh={center.refresh}
            onScroll={scrolled => {
              // An overscroll at the top gives negative offsets, which count as the top too.
              setAtTop(scrolled.contentOffset.y <= 0);
              // The hook needs the same scroll events, and the wrapper takes a single handler, so
              // they are passed on here.
              center.onScroll(scrolled);
            }}
          >
            {list => (
              <FlashList
                {...list}
                data={shown}
                keyExtractor={keyOf}
                renderItem={({item}) => <NotifCard item={item} onRead={markRead} onDel={ask} />}
                onViewableItemsChanged={({viewableItems}: {viewableItems: ViewToken<NotificationItem>[]}) =>
                  setVisibleCount(viewableItems.length)
                }
                showsVerticalScrollIndicator={false}
                // Who reads on stays at the same entry; who stands at the top sees what is new.
                maintainVisibleContentPosition={{disabled: isAtTop}}
                ListHeaderComponent={<View style={{height: 8}} />}
                ListFooterComponent={
                  <View style={getStyle(styles.footer)}>
                    {loading === 'more' && shown.length ? <Loader /> : null}
                  </View>
                }
              />
            )}
          </RefreshableWrapper>
        </View>
      )}
      {shown.length ? (
        <>
          <FloatingButtons>
            <Button shared text={lang('notificationCenter.allRead')} onPress={() => markRead()} />
            <Button shared text={lang('notificationCenter.deleteAll')} onPress={() => ask()} />
          </FloatingButtons>
        </>
      ) : null}
      <QuestionModal
        visible={isAsking}
        text={lang(doomed ? 'notif.deleteQ.single' : 'notif.deleteQ.all')}
        onOKpress={remove}
        hideModal={() => setAsking(false)}
      />
    </ScreenWrapper>
  );
}

/**
 * The footer keeps its height of 120 with or without the loader, so the end of the list doesn't
 * jump when a page starts or stops loading.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  filter: {paddingHorizontal: 16, paddingTop: 8, paddingBottom: 4},
  field: {minHeight: 56},
  chosen: {marginTop: 20},
  loader: {marginTop: '50%'},
  footer: {minHeight: 120},
});
