/*
 * Draws the head of a comment as one pressable row: the author's picture, tags and the time of
 * writing, with a banned icon and no press for a blocked or deleted author.
 */
import {Pressable, View} from 'react-native';
import {UserAvatar} from '#/components/people/UserAvatar';
import {UserTagsRow} from '#/components/people/UserTagsRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';

type Props = {comment: CommentItem; onPress?: (authorId: number) => void};

const PICTURE = 32;
const DAY = 24 * 60;

/** Who wrote a comment, and when. */
export function CommentAuthor({comment: {author, date, edited}, onPress}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const {id, avatar, nickname} = author;
  const isBarred = author.blocked || author.deleted;
  // One value steers both the row and the picture: it is undefined when the parent gave no handler
  // or the author is barred, and then the row is disabled and the avatar gets no handler.
  const press = onPress && !isBarred ? () => onPress(id) : undefined;
  // DAY is 24 * 60 = 1440. At 1439 the time of day is still shown; from 1440 on it is the long
  // date, because a bare hour would no longer tell which day is meant.
  const time = utils.timeFrom(date) < DAY ? utils.timeOfDay(date) : utils.longDate(date);
  return (
    // The picture is what a screen reader or the keyboard reaches.
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={!press}
      onPress={press}
      style={getStyle(styles.row)}
    >
      {isBarred ? (
        <Icon name="user_banned" size={PICTURE} color={getColor('qvLight')} />
      ) : (
        <UserAvatar userPic={avatar} userId={id} nickname={nickname} size={PICTURE} onPress={press} />
      )}
      <View style={getStyle(styles.column)}>
        <UserTagsRow data={author} />
        <QVText style={[getStyle(styles.time), leadingEdge()]}>
          {edited ? `${time} ${lang('comments.edited')}` : time}
        </QVText>
      </View>
    </Pressable>
  );
}

const styles = styleTable({
  row: {flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8, cursor: 'auto'},
  column: {flexShrink: 1, alignItems: 'flex-start'},
  time: {marginTop: 2, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
});
