import {useState} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import type {CommentItem} from '#/types/comments';
import {commentViews, type CommentViews} from './commentViews';
import {LongTextWrapper} from './LongTextWrapper';

type Props = {
  item: CommentItem;
  /** Those of its list; a single card has its own. */
  views?: CommentViews;
  /** At most three lines. */
  isShort: boolean;
  editing: boolean;
  onPressNickname?: (authorId: number) => void;
  onPressCitation?: (id: number) => void;
};

/** What a comment answers, and what it says. Comments of blocked users are covered. */
export function CommentText({item, views, isShort, editing, onPressNickname, onPressCitation}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const [own] = useState(commentViews);
  const all = views ?? own;
  const [shown, setShown] = useState(() => ({id: item.id, view: all.of(item)}));
  if (shown.id !== item.id) setShown({id: item.id, view: all.of(item)});
  const {isCovered, isUnfolded} = shown.view;
  const change = (view: Partial<typeof shown.view>) =>
    setShown({id: item.id, view: all.set(item.id, {...shown.view, ...view})});
  const style = [getStyle(styles.text), leadingEdge()];

  if (isCovered) {
    return (
      <QVText style={style}>
        {`${lang('comments.hidden')} `}
        <QVText role="button" onPress={() => change({isCovered: false})} style={getStyle(styles.link)}>
          {lang('comments.show')}
        </QVText>
      </QVText>
    );
  }
  const text = item.content || item.text || '';
  const written = [getStyle(styles.text), writtenLike(text)];
  const marked = editing && {backgroundColor: hex2rgba(getColor('qvBlue'), 20)};
  return (
    <>
      {item.toComment ? (
        <Quote answered={item.toComment} onPressNickname={onPressNickname} onPress={onPressCitation} />
      ) : null}
      {item.deleted ? (
        <QVText style={[style, getStyle(styles.deleted)]}>{lang('comments.deleted')}</QVText>
      ) : isShort ? (
        <QVText plain numberOfLines={3} style={written}>
          {text}
        </QVText>
      ) : (
        <LongTextWrapper
          isOpen={isUnfolded}
          onToggle={() => change({isUnfolded: !isUnfolded})}
          style={[written, marked]}
        >
          {text}
        </LongTextWrapper>
      )}
    </>
  );
}

type QuoteProps = {
  answered: NonNullable<CommentItem['toComment']>;
  onPressNickname?: (authorId: number) => void;
  onPress?: (id: number) => void;
};

/** An invisible letter that gives a line the layout's direction, whatever the first word is written in. */
const directionMark = () => (isRTL() ? '\u200F' : '\u200E');
/** A part in another script keeps its own direction, and its neighbours theirs. */
const isolated = (text: string) => `\u2068${text}\u2069`;

/**
 * The answered comment in one line; its author's name leads to the author. The text stands for itself: one in another
 * script would be cut at its beginning.
 */
function Quote({answered, onPressNickname, onPress}: QuoteProps) {
  const {getStyle, lang} = useApp();
  const {id, author, deleted} = answered;
  const text = deleted ? lang('comments.deleted') : answered.text || answered.content;
  if (!text) return null;
  const hasProfile = !author.blocked && !author.deleted;
  const goToComment = onPress && (() => onPress(id));
  return (
    <View style={getStyle(styles.quote)}>
      <QVText
        plain
        numberOfLines={1}
        onPress={onPressNickname && hasProfile ? () => onPressNickname(author.id) : goToComment}
        style={[getStyle(styles.quoted), getStyle(styles.author)]}
      >
        {`${directionMark()}| ${author.nickname ? isolated(`@${author.nickname}`) : ''}`}
      </QVText>
      <QVText
        plain
        numberOfLines={1}
        onPress={goToComment}
        style={[getStyle(styles.quoted), writtenLike(text)]}
      >
        {text}
      </QVText>
    </View>
  );
}

const styles = styleTable({
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  deleted: {color: 'dark_light', opacity: 0.5},
  quote: {flexDirection: 'row', columnGap: 4, marginBottom: 4},
  quoted: {flexShrink: 1, fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
  author: {flexShrink: 0, maxWidth: '60%', fontFamily: font(500), color: 'qvBlue'},
  link: {fontFamily: font(500), color: 'qvBlue'},
});
