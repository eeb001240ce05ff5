/*
 * Stacks up to three parts in one padded column: the picture, a row with the date and the
 * reactions, and the summary. Each has its own conditions, so one can be left out without the
 * others. The item's id and link go down to NewsInteractRow, and the item itself goes back up
 * through onReact.
 */
import {StyleSheet, View} from 'react-native';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {NewsInteractRow} from '#/components/reactions/NewsInteractRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {NewsPreview} from '../NewsPreview';

/**
 * Only the id is required, so partly filled records can be drawn as well.
 */
type Shown = Pick<NewsItem, 'id'> &
  Partial<Pick<NewsItem, 'image' | 'publication' | 'announcement' | 'link'>>;

/**
 * Generic, so that onReact gives callers back their own item type and not just the few fields that
 * are read here.
 */
type Props<Item extends Shown> = {
  newsData: Item;
  /** A post of a user. */
  selvar?: boolean;
  authorIsSelf?: boolean;
  /** Shows the summary of a post. */
  withPreview?: boolean;
  /**
   * Has an effect only when the summary is drawn.
   */
  selectablePreview?: boolean;
  /**
   * Drops the row with the date and the reactions, but not the summary: that one needs
   * withPreview, selvar and an announcement.
   */
  pictureOnly?: boolean;
  commentCount?: number;
  onComment?: () => void;
  onReact?: (newsData: Item) => void;
};

/** The picture of an article or a post; below it the date and what people say. */
export function NewsHeaderPicture<Item extends Shown>({
  newsData,
  selvar = false,
  authorIsSelf,
  withPreview = false,
  selectablePreview,
  pictureOnly = false,
  commentCount,
  onComment,
  onReact,
}: Props<Item>) {
  const {getStyle} = useApp();
  const {id, image, publication, announcement, link} = newsData;
  // The picture lies over NoImage, which must therefore come first. Without a publication the date
  // is an empty text that still takes its place: as the only child of a space-between row, the
  // reactions would move to the start.
  return (
    <View style={getStyle(styles.block)}>
      {image ? (
        <View style={getStyle(styles.picture)}>
          <NoImage />
          <QvBaseImage source={image} containerStyle={StyleSheet.absoluteFill} style={whole} />
        </View>
      ) : null}
      {pictureOnly ? null : (
        <View style={[getStyle(styles.bottom), Boolean(image) && {marginTop: 18}]}>
          <QVText numberOfLines={1} style={getStyle(styles.date)}>
            {publication ? utils.longDate(publication) : ''}
          </QVText>
          <NewsInteractRow
            newsCard
            selvar={selvar}
            authorIsSelf={authorIsSelf}
            articleId={id}
            link={link}
            commentCount={commentCount}
            onComment={onComment}
            onReact={() => onReact?.(newsData)}
            style={{minHeight: 30}}
          />
        </View>
      )}
      {withPreview && selvar && announcement ? (
        <NewsPreview previewText={announcement} selectablePreview={selectablePreview} />
      ) : null}
    </View>
  );
}

const whole = {width: '100%', height: '100%'} as const;

/**
 * The fixed height of the picture keeps the rows below from moving while it loads; the hidden
 * overflow cuts it to the rounded corners.
 */
const styles = styleTable({
  block: {width: '100%', paddingHorizontal: 16},
  picture: {height: 219, borderRadius: 6, overflow: 'hidden'},
  bottom: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 40},
  date: {
    fontSize: 12,
    lineHeight: 16,
    // The whole date has room beside the buttons.
    maxFontSize: 14,
    fontFamily: font(400),
    color: 'qvDarker_white',
    flexShrink: 1,
    marginEnd: 8,
  },
});
