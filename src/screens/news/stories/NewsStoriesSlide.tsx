/*
 * Draws one article as a slide: the large card, the headline and, if the article has one, its
 * summary in a scroll view. Presses on the slide itself go to onTap with their horizontal place,
 * and the parent decides where they lead. The deep comparison spares a new drawing when data is a
 * new object with equal contents, but functions are compared by identity, so a new callback draws
 * the slide again.
 */
import isEqual from 'fast-deep-equal/react';
import {memo} from 'react';
import {Pressable, ScrollView} from 'react-native';
import {NewsHeaderLarge} from '#/components/news/article/NewsHeaderLarge';
import {NewsCardLarge} from '#/components/news/NewsCardLarge';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';

type Props = {
  data: NewsItem;
  onReact: (item: NewsItem) => void;
  onComments: (item: NewsItem) => void;
  /** Receives where the slide was tapped, from the left edge of the window. */
  onTap: (x: number) => void;
  /** What the read button covers at the lower edge. */
  coveredHeight: number;
};

/** One hot article with its summary. */
export const NewsStoriesSlide = memo(function NewsStoriesSlide({
  data,
  onReact,
  onComments,
  onTap,
  coveredHeight,
}: Props) {
  const {getStyle, lang} = useApp();
  // With accessible off, a screen reader reaches the controls and texts one by one instead of
  // taking the slide for a single element. pageX counts from the window, not from the pressed
  // view, as onTap expects. The scroll view has flexGrow 0, so it is no higher than its text needs
  // and the space below a short summary still turns the slides.
  return (
    // The controls of the card keep their taps from it.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={({nativeEvent}) => onTap(nativeEvent.pageX)}
      style={getStyle(styles.slide)}
    >
      <NewsCardLarge stories item={data} onReact={onReact} onComment={onComments} />
      <NewsHeaderLarge detailed newsData={data} titleStyle={getStyle(styles.title)} />
      {data.announcement ? (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={{flexGrow: 0}}
          contentContainerStyle={{paddingHorizontal: 16, paddingBottom: coveredHeight}}
        >
          <QVText style={getStyle(styles.summary)}>{data.announcement}</QVText>
          <QVText style={getStyle(styles.note)}>{lang('newspreview.generated')}</QVText>
        </ScrollView>
      ) : null}
    </Pressable>
  );
}, isEqual);

const styles = styleTable({
  slide: {flex: 1, backgroundColor: 'qvDark'},
  title: {marginVertical: 8, marginHorizontal: 16, marginEnd: 16, color: 'white'},
  summary: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'white'},
  note: {fontSize: 13, lineHeight: 19, fontFamily: font(400), color: 'qvLight', marginTop: 8},
});
