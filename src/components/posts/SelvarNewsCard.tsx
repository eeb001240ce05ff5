/*
 * Draws a post as a card: author and bookmark on top, title, picture and announcement in the
 * middle, date and reactions at the bottom. The same card serves lists and carousels; in a
 * carousel it has a fixed height and fewer lines. A tap on the middle opens the post, while the
 * bottom row opens the comments or the reaction panel. The card is memoized by a deep comparison,
 * so a freshly loaded but equal post doesn't redraw it.
 */
import isEqual from 'fast-deep-equal/react';
import {memo} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NewsCardSourceRow} from '#/components/news/NewsCardSourceRow';
import {QvImage} from '#/components/news/QvImage';
import {NewsInteractRow} from '#/components/reactions/NewsInteractRow';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ApiPost} from '#/types/selvar';
import {utils} from '#/utils';
import {openPost} from './openPost';
import {PostAuthor} from './PostAuthor';
import {SelvarBookmark} from './SelvarBookmark';

type Props = {
  item: ApiPost;
  noPics?: boolean;
  /** All cards of a carousel are equally high, and without pictures. */
  carousel?: boolean;
  /** The screen's name in the reports about reactions. */
  analyticsScreen?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Limits for the title and for the announcement, each on its own: a carousel card has up to 3 + 3
 * = 6 lines of text, a list card up to 20.
 */
const LINES = {list: 10, carousel: 3};
/** Of a card in a carousel: all but its six lines of text. */
const FRAME = 96;

/** How high a card stands in a carousel at the user's font size. */
export const carouselCardHeight = (getStyle: ReturnType<typeof useApp>['getStyle']) =>
  FRAME + 2 * LINES.carousel * Number(getStyle(styles.text).lineHeight);

/** One post of a list, or of a carousel. */
export const SelvarNewsCard = memo(function SelvarNewsCard({
  item,
  noPics = false,
  carousel = false,
  analyticsScreen = 'Selvar',
  style,
}: Props) {
  const {getStyle, open} = useApp();
  const {id, author, title, announcement} = item;
  // Passed on to the reaction row, which is told whether the post is the user's own.
  const authorIsSelf = useAppSelector(state => selectors.userId(state) === author.id);
  const numberOfLines = carousel ? LINES.carousel : LINES.list;
  const text = getStyle(styles.text);
  // An empty image address counts as no picture, and a carousel card leaves it out because its
  // fixed height has no room for one.
  const hasPicture = Boolean(item.image) && !noPics && !carousel;
  return (
    <ShadowContainer
      noShadow={!carousel}
      style={[
        getStyle(carousel ? styles.carouselCard : styles.card),
        carousel && {height: carouselCardHeight(getStyle)},
        style,
      ]}
    >
      <View style={getStyle(styles.top)}>
        <PostAuthor author={author} />
        <SelvarBookmark item={item} />
      </View>
      <Pressable role="button" onPress={() => openPost(item)} style={getStyle(styles.middle)}>
        <QVText plain numberOfLines={numberOfLines} style={[getStyle(styles.title), writtenLike(title)]}>
          {title}
        </QVText>
        {hasPicture ? <QvImage item={item} type="selvar" style={getStyle(styles.picture)} /> : null}
        {announcement ? (
          <QVText plain numberOfLines={numberOfLines} style={[text, writtenLike(announcement)]}>
            {announcement}
          </QVText>
        ) : null}
      </Pressable>
      <View style={[getStyle(styles.bottom), carousel && {start: 8, end: 8}]}>
        <NewsCardSourceRow type="list" item={{publication: utils.serverDateToTimestamp(item.date)}} />
        <NewsInteractRow
          selvar
          newsCard
          articleId={id}
          authorIsSelf={authorIsSelf}
          commentCount={item.numComments}
          fixedHeight={32}
          analyticsScreen={analyticsScreen}
          onComment={() => openPost(item, true)}
          onReact={() =>
            open({
              type: 'react',
              value: {selvar: true, newsData: item, isVisible: true, fromScreen: analyticsScreen},
            })
          }
        />
      </View>
    </ShadowContainer>
  );
}, isEqual);

/**
 * The bottom row lies outside the flow, so space is kept free for it: 24 below the middle and 8 of
 * card padding make up its height of 32. Absolute placement also ignores the side padding of a
 * carousel card, hence the inset of 8 there. The carousel height counts title and announcement
 * lines alike, so both line heights must stay equal; at 19 the card is 96 + 6 * 19 = 210 high.
 */
const styles = styleTable({
  card: {marginHorizontal: 16, marginBottom: 18, paddingBottom: 8},
  carouselCard: {margin: 16, padding: 8, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  top: {flexDirection: 'row', alignItems: 'center', height: 36, marginBottom: 8},
  // Room for the row that lies over its end.
  middle: {paddingBottom: 24},
  title: {fontSize: 14, lineHeight: 19, fontFamily: font(600), color: 'dark_light'},
  picture: {marginVertical: 4},
  text: {marginTop: 4, fontSize: 12, lineHeight: 19, fontFamily: font(400), color: 'dark_light'},
  bottom: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    // Beside its controls a tap goes to the card.
    pointerEvents: 'box-none',
  },
});
