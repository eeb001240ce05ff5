/*
 * Draws one article as a row of a list: picture and headline on top, source and reactions below.
 * Each handler gets the whole item back, so one function can serve all cards. The card is drawn
 * again only when its props differ by deep comparison, so an equal copy of an item costs no
 * render, but functions are compared by identity and a handler made anew at each render defeats
 * this.
 */
import isEqual from 'fast-deep-equal/react';
import {memo} from 'react';
import {View} from 'react-native';
import {NewsInteractRow} from '#/components/reactions/NewsInteractRow';
import {QVText} from '#/components/text/QVText';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {BookmarkNews} from './BookmarkNews';
import {NewsCardSourceRow} from './NewsCardSourceRow';
import {NewsHeadline} from './NewsHeadline';
import {QvImage} from './QvImage';

type Props = {
  /**
   * Must be replaced, not changed in place: the comparison would see the same object and keep the
   * old card.
   */
  item: NewsItem;
  onPress?: (item: NewsItem) => void;
  onComment?: (item: NewsItem) => void;
  /** Opens the choice of reactions. */
  onReact?: (item: NewsItem) => void;
  /** The article was opened before. */
  isSeen?: boolean;
  /**
   * Also cuts the headline from three lines to two, and lets it carry the offline tag.
   */
  noPictures?: boolean;
  /** It is kept for reading without a connection. */
  isOffline?: boolean;
  /** Offers to take it off the bookmarks. */
  isBookmarks?: boolean;
  /**
   * Drops the row of reactions and comments; the area at the bottom keeps its height.
   */
  noReactions?: boolean;
  /** Highlighted in the title. */
  searchWord?: string;
  /**
   * Matters only for an announcement that isn't sponsored: it gets an empty label below the
   * headline, and false leaves that out. A sponsored article keeps its label either way.
   */
  previewEnabled?: boolean;
  /** A first-run tooltip points at this card's reaction button. */
  shouldReportDimensions?: boolean;
};

/** One article of a list. */
export const NewsCard = memo(function NewsCard({
  item,
  onPress,
  onComment,
  onReact,
  isSeen = false,
  noPictures = false,
  isOffline = false,
  isBookmarks = false,
  noReactions = false,
  searchWord = '',
  previewEnabled = true,
  shouldReportDimensions = false,
}: Props) {
  // Stands before the early return because hooks must run in the same order at each render.
  const {getColor, getStyle, lang} = useApp();
  // Nothing is drawn for a missing item or one without an id; an id of 0 counts as none.
  if (!item?.id) return null;
  const {id, sponsored, announcement} = item;
  // The bookmark button and the bottom area are siblings of the Pressable, so a tap on them
  // doesn't open the article. The button is placed absolutely over the top right or left corner,
  // depending on the writing direction, and the headline gives up 21 points at its end for it.
  return (
    <View style={getStyle(styles.card)}>
      <Pressable onPress={() => onPress?.(item)} style={getStyle(styles.top)}>
        <QvImage item={item} type="news_small" isSeen={isSeen} noPictures={noPictures} />
        <View style={getStyle(styles.column)}>
          <NewsHeadline
            item={item}
            searchWord={searchWord}
            highlightStyle={{fontFamily: font(700), color: getColor('qvBlue')}}
            hasOfflineTag={isOffline && noPictures}
            numberOfLines={noPictures ? 2 : 3}
            style={[
              getStyle(styles.headline),
              isSeen && {color: getColor('light_medium')},
              noPictures && !noReactions && {fontFamily: font(600)},
              isBookmarks && {marginEnd: 21},
            ]}
          />
          {sponsored || (announcement && previewEnabled) ? (
            <QVText style={getStyle(styles.label)}>{sponsored ? lang('sponsored') : ''}</QVText>
          ) : null}
        </View>
      </Pressable>
      {isBookmarks ? (
        <BookmarkNews
          id={id}
          size={18}
          withMessage
          analyticsScreen="Bookmark"
          forcedIconType="unbookmark"
          forcedIconColor={getColor('dark_white')}
          style={getStyle(styles.unbookmark)}
        />
      ) : null}
      <View style={getStyle(styles.bottom)}>
        <NewsCardSourceRow item={item} type="list" />
        {noReactions ? null : (
          <NewsInteractRow
            newsCard
            articleId={id}
            link={item.link}
            commentCount={item.numberComments}
            fixedHeight={42}
            onComment={() => onComment?.(item)}
            onReact={() => onReact?.(item)}
            shouldReportDimensions={shouldReportDimensions}
          />
        )}
      </View>
    </View>
  );
}, isEqual);

/**
 * The button for removing a bookmark is 44 square around an icon of 18, which leaves a finger
 * enough room.
 */
const styles = styleTable({
  card: {width: '100%', paddingHorizontal: 16, backgroundColor: 'contentBackground'},
  top: {flexDirection: 'row'},
  column: {flex: 1, justifyContent: 'space-between'},
  headline: {
    fontSize: 15,
    lineHeight: 19,
    letterSpacing: -0.02,
    fontFamily: font(500),
    color: 'newsHeader',
  },
  label: {fontSize: 10, lineHeight: 12, fontFamily: font(400), color: 'qvDarker_white'},
  unbookmark: {position: 'absolute', top: -13, end: 3, width: 44, height: 44, justifyContent: 'center'},
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Always the same: a first reaction must not move the cards below.
    height: 36,
    paddingBottom: 8,
  },
});
