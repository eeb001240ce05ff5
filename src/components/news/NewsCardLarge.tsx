import isEqual from 'fast-deep-equal/react';
import {LinearGradient} from 'expo-linear-gradient';
import {memo} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {NewsInteractRow} from '#/components/reactions/NewsInteractRow';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem, PollCard} from '#/types/news';
import {utils} from '#/utils';
import {NewsCardSourceRow} from './NewsCardSourceRow';
import {NewsHeadline} from './NewsHeadline';
import {QvImage} from './QvImage';

type Props = {
  item: NewsItem | PollCard;
  /** Receives the card's own item. */
  onPress?(item: NewsItem | PollCard): void;
  onComment?: (item: NewsItem) => void;
  /** Opens the choice of reactions. */
  onReact?: (item: NewsItem) => void;
  /** The article was opened before; only cards of a list show it. */
  isSeen?: boolean;
  noPictures?: boolean;
  /** It is kept for reading without a connection. */
  isOffline?: boolean;
  /** It stands in a news list. */
  listBigCard?: boolean;
  /** It stands in a story, which has its own headline. */
  stories?: boolean;
  /** Highlighted in the title. */
  searchWord?: string;
  cardStyle?: StyleProp<ViewStyle>;
  /** Of the content over the picture. */
  style?: StyleProp<ViewStyle>;
};

const TEXT_HEIGHT = 120;

/** An article or poll whose picture fills the card, with the text over it. */
export const NewsCardLarge = memo(function NewsCardLarge({
  item,
  onPress,
  onComment,
  onReact,
  isSeen = false,
  noPictures = false,
  isOffline = false,
  listBigCard = false,
  stories = false,
  searchWord = '',
  cardStyle,
  style,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const article = item.type === 'poll' ? null : item;
  const press = () => onPress?.(item);
  const dimmed = isSeen && listBigCard && {opacity: 0.6};
  const height = noPictures && !listBigCard ? TEXT_HEIGHT : utils.getNewsListStyles().largeCardHeight;

  return (
    <View
      style={[
        getStyle(styles.card),
        {height},
        noPictures && getStyle(styles.plainCard),
        listBigCard && {marginBottom: 20},
        cardStyle,
      ]}
    >
      <Pressable
        aria-label={item.title}
        onPress={press}
        // What lies around the card takes the taps that it has no use for.
        style={[StyleSheet.absoluteFill, !onPress && {pointerEvents: 'none'}]}
      >
        {noPictures ? null : (
          <View style={[StyleSheet.absoluteFill, dimmed]}>
            <QvImage item={item} type="news_big" style={{width: '100%', height: '100%'}} />
            {item.image ? <Shade isEven={listBigCard} /> : null}
            {article?.sponsored ? (
              <View style={[getStyle(styles.badge), article._offline && {top: 30}]}>
                <QVText style={[getStyle(styles.badgeText), {color: '#E5E5E5'}]}>{lang('sponsored')}</QVText>
              </View>
            ) : null}
          </View>
        )}
      </Pressable>
      <View style={[getStyle(styles.content), noPictures && {padding: 0}, style]}>
        <View style={[getStyle(styles.headlineArea), dimmed]}>
          {stories ? null : (
            <NewsHeadline
              item={item}
              searchWord={searchWord}
              highlightStyle={{fontFamily: font(700), color: getColor('dark_yellow')}}
              hasOfflineTag={isOffline && noPictures}
              numberOfLines={noPictures && article?.announcement ? 2 : 3}
              style={getStyle(noPictures ? styles.plainHeadline : styles.headline)}
            />
          )}
        </View>
        {article ? (
          <View style={getStyle(styles.bottom)}>
            <NewsCardSourceRow
              item={article}
              type="slider"
              addedTextStyle={[noPictures && {color: getColor('medium_white')}, dimmed]}
            />
            <NewsInteractRow
              newsCard={noPictures}
              articleId={article.id}
              commentCount={article.numberComments}
              fixedHeight={38}
              onComment={() => onComment?.(article)}
              onReact={() => onReact?.(article)}
            />
          </View>
        ) : (
          <Button text={lang('common.polls.doParticipate')} onPress={press} style={{width: '100%'}} />
        )}
      </View>
    </View>
  );
}, isEqual);

/** Darkens the picture so that white text can be read on it: evenly, or from the top down. */
const Shade = ({isEven}: {isEven: boolean}) =>
  isEven ? (
    <View style={[StyleSheet.absoluteFill, {backgroundColor: 'rgba(0,0,0,0.5)'}]} />
  ) : (
    <LinearGradient
      colors={['rgba(0,0,0,0.05)', '#000']}
      locations={[0.1, 0.6]}
      style={[StyleSheet.absoluteFill, {opacity: 0.5}]}
    />
  );

const headline = {fontFamily: font(700), marginBottom: 5} as const;

const styles = styleTable({
  card: {
    marginHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    // A picture that is dimmed must stay dark enough for the white text over it.
    backgroundColor: 'qvDark',
  },
  plainCard: {borderRadius: 0, backgroundColor: 'contentBackground'},
  badge: {
    position: 'absolute',
    top: 4,
    start: 4,
    padding: 2,
    borderRadius: 5,
    backgroundColor: 'qvDark',
  },
  badgeText: {fontSize: 7, lineHeight: 8, fontFamily: font(500)},
  content: {flex: 1, padding: 8, pointerEvents: 'box-none'},
  headlineArea: {flex: 1, justifyContent: 'flex-end', pointerEvents: 'none'},
  headline: {...headline, fontSize: 16, lineHeight: 20, color: 'textWhite'},
  // Its place doesn't grow with the font.
  plainHeadline: {...headline, fontSize: 20, lineHeight: 26, maxFontSize: 20, color: 'dark_white'},
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 38,
    marginBottom: -8,
    pointerEvents: 'box-none',
  },
});
