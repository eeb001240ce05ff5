/*
 * Sends a tap one of three ways: a poll goes to its own screen, an item read outside is marked as
 * seen and its link opened, and other items get a reader pushed on the stack. Only the reader is
 * held back after a quick second tap, by a time kept in a ref.
 */
import {StackActions, useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {openLink} from '#/platform/exchange/links';
import {hasPassed} from '#/platform/running/timing';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {newsSeenSetAction} from '#/store/slices/app';
import {newsSendStatRequestAction} from '#/store/slices/news';
import type {RouteParams} from '#/types/navigation';
import type {NewsItem} from '#/types/news';
import {isReadOutside, type ShownItem} from './newsListRules';
import {reportPoll} from './reportPoll';

/** A second tap within this time opens no second reader; in milliseconds. */
const OPENING = 500;
/** What an article that is read outside counts as, in milliseconds. */
const READING_TIME = 30_000;

/**
 * Other schemes and empty links open nothing, though the item still counts as seen and read.
 */
const isWebPage = (link: string) => /^https?:\/\//i.test(link);

/** What taps on the cards of a list open. */
export function useNewsTaps({rubric, analyticsTabName}: {rubric?: number; analyticsTabName?: string}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Starting at 0 lets the first tap through.
  const openedAt = useRef(0);

  const read = (item: NewsItem) => {
    // A tap 300 ms after the last opening ends here. Without this, push would stack a second
    // reader, since it adds a screen even if the same one is already on top.
    if (!hasPassed(OPENING, openedAt.current)) return;
    openedAt.current = Date.now();
    const {id, wasNotification} = item;
    const params: RouteParams['ReadNewsScreen'] = {item, article_id: id, wasNotification, analyticsTabName};
    navigation.dispatch(StackActions.push('ReadNewsScreen', params));
  };
  const onPress = (item: ShownItem) => {
    if (item.type === 'poll') {
      navigation.navigate('PollScreen', {item});
      reportPoll(item, 'click');
    } else if (isReadOutside(item, rubric)) {
      dispatch(newsSeenSetAction(item.id));
      dispatch(newsSendStatRequestAction({article_id: item.id, time: READING_TIME}));
      if (isWebPage(item.link)) void openLink(item.link);
    } else read(item);
  };
  const onComment = (item: NewsItem) => navigation.navigate('NewsCommentsScreen', {item});
  return {onPress, onComment};
}
