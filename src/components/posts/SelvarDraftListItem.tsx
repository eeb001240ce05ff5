/*
 * Draws one draft as a card with its title and the time of its last edit, inside a row that can be
 * swiped open. A tap hands the draft to `onPress`, and the deletion behind the swipe hands it to
 * `onRemoveItem`; the list that owns the data has to drop the entry itself.
 */
import {memo} from 'react';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {SlideRow} from '../rows/SlideRow';
import {QVText} from '../text/QVText';
import {writtenLike} from '../text/writtenLike';
import {useApp} from '../useApp';

type Props = {
  item: utils.DraftListEntry;
  isLast: boolean;
  /** Keep both the same functions, or all rows are drawn anew. */
  onPress: (item: utils.DraftListEntry) => void;
  /**
   * May be absent; the row can then still be swiped, but its deletion does nothing.
   */
  onRemoveItem?: (item: utils.DraftListEntry) => void;
};

/** A draft or post of the user's own; a swipe uncovers its deletion. */
export const SelvarDraftListItem = memo(function SelvarDraftListItem({
  item,
  isLast,
  onPress,
  onRemoveItem,
}: Props) {
  const {getStyle, lang} = useApp();
  const {id, title, updatedAt} = item;
  return (
    // The next draft in a recycled row begins closed.
    <SlideRow key={id} isLast={isLast} onDelete={() => onRemoveItem?.(item)}>
      <ShadowContainer onPress={() => onPress(item)} style={getStyle(styles.card)}>
        <QVText plain numberOfLines={2} style={[getStyle(styles.title), writtenLike(title)]}>
          {title}
        </QVText>
        <QVText numberOfLines={1} style={getStyle(styles.time)}>
          {lang('selvar.recentEditTime')} {utils.longDate(updatedAt)}
        </QVText>
      </ShadowContainer>
    </SlideRow>
  );
});

/**
 * The minimum height of 72 less 16 of padding leaves 56. Two title lines of 16 and the time line
 * of 16 fill 48 of it, so the time keeps to the lower edge with a gap of at least 8 at these line
 * heights.
 */
const styles = styleTable({
  card: {
    minHeight: 72,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 8,
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  title: {fontSize: 12, lineHeight: 16, fontFamily: font(600), color: 'dark_light'},
  time: {fontSize: 10, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
});
