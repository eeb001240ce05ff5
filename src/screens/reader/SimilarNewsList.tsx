/*
 * Shows a short preview of the related articles, with their full number in the title and a button
 * that leads to the rest. It holds no state: the parent passes the list and decides what the
 * button opens.
 */
import {View} from 'react-native';
import {NewsListRow} from '#/components/news/NewsListRow';
import {useNewsTaps} from '#/components/news/useNewsTaps';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {NO_TAB} from '#/constants/newsLists';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';

type Props = {related: NewsItem[]; onShowMore: () => void};

/**
 * With three related articles the title says (3), two rows are drawn and the button appears; with
 * exactly two there is no button, as nothing is left to show.
 */
const SHOWN = 2;
/**
 * Stands outside the component so that `useNewsTaps` gets the same object on each render.
 */
const TAB = {rubric: NO_TAB, analyticsTabName: 'Related News'};

/** The first related articles, under an article. */
export function SimilarNewsList({related, onShowMore}: Props) {
  const {getStyle, lang} = useApp();
  const taps = useNewsTaps(TAB);
  // Decides both the button and the space below it, so the two come and go together.
  const hasMore = related.length > SHOWN;
  return (
    <View style={hasMore && {paddingBottom: 20}}>
      <QVText role="heading" style={getStyle(styles.title)}>
        {`${lang('relatedNews.title')} (${related.length}):`}
      </QVText>
      {related.slice(0, SHOWN).map(item => (
        <NewsListRow
          {...taps}
          key={item.id}
          item={item}
          isLarge={false}
          hasMargins={false}
          shouldReportDimensions={false}
          noPictures
          noReactions
          previewEnabled={false}
        />
      ))}
      {hasMore ? (
        <Button text={lang('similarNews.showMore')} onPress={onShowMore} style={{alignSelf: 'center'}} />
      ) : null}
    </View>
  );
}

const styles = styleTable({
  title: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
    marginHorizontal: 16,
    marginTop: 24,
    marginBottom: 12,
  },
});
