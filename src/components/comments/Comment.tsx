import {memo} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CommentItem} from '#/types/comments';
import {CommentAuthor} from './CommentAuthor';
import type {Commented} from './commented';
import {CommentReactButton} from './CommentReactButton';
import type {CommentViews} from './commentViews';
import {CommentText} from './CommentText';

export type CommentProps = {
  item: CommentItem;
  newsData: Commented;
  /** A post's comment. */
  selvar?: boolean;
  /**
   * In a list it has all its controls. In the sheet of its actions and in the choice of reactions it is a short preview,
   * and in the list of its author its reactions stand beside the name.
   */
  place?: 'list' | 'actions' | 'picker' | 'profile';
  /** How its list shows its comments. */
  views?: CommentViews;
  /** The next comment answers this one. */
  replying?: boolean;
  editing?: boolean;
  /** Opens the comment's actions; without it there are no dots. */
  onEdit?: (comment: CommentItem) => void;
  onReply?: (id: number) => void;
  onCancelEdit?: () => void;
  /** The author, or the answered one. */
  onPressNickname?: (authorId: number) => void;
  onPressCitation?: (id: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** One comment of an article or a post. Its lists hand on the same records and functions, so an equal row is skipped. */
export const Comment = memo(function Comment({
  item,
  newsData,
  selvar = false,
  place = 'list',
  views,
  replying = false,
  editing = false,
  onEdit,
  onReply,
  onCancelEdit,
  onPressNickname,
  onPressCitation,
  style,
}: CommentProps) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const reactions =
    place === 'actions' ? null : (
      <CommentReactButton comment={item} newsData={newsData} selvar={selvar} inPicker={place === 'picker'} />
    );
  return (
    <ShadowContainer
      noShadow={place === 'actions' || place === 'profile'}
      style={[place !== 'profile' && getStyle(styles.card), place === 'list' && getStyle(styles.row), style]}
    >
      <View style={getStyle(styles.head)}>
        <CommentAuthor comment={item} onPress={onPressNickname} />
        {onEdit ? (
          <DebouncedTouchable
            aria-label={say('actions')}
            disabled={item.deleted}
            debounce={0}
            hitSlop={REACH}
            onPress={() => onEdit(item)}
            style={[getStyle(styles.dots), item.deleted && {opacity: 0.3}]}
          >
            <Reach by={REACH} />
            <Icon name="tripple_dots" size={16} color={getColor('dark_white')} />
          </DebouncedTouchable>
        ) : null}
        {place === 'profile' ? reactions : null}
      </View>
      <CommentText
        item={item}
        views={views}
        isShort={place === 'actions' || place === 'picker'}
        editing={editing}
        onPressNickname={onPressNickname}
        onPressCitation={onPressCitation}
      />
      {place === 'list' ? (
        <View style={getStyle(styles.foot)}>
          {editing ? (
            <FootLink text={lang('common.cancelEdit')} onPress={onCancelEdit} />
          ) : (
            <FootLink
              text={lang(replying ? 'common.cancel' : 'comments.reply')}
              onPress={() => onReply?.(item.id)}
            />
          )}
          {reactions}
        </View>
      ) : place === 'picker' ? (
        reactions
      ) : null}
    </ShadowContainer>
  );
});

const REACH = 10;

function FootLink({text, onPress}: {text: string; onPress?: () => void}) {
  const {getStyle} = useApp();
  return (
    <DebouncedTouchable debounce={0} hitSlop={REACH} onPress={onPress}>
      <Reach by={REACH} />
      <QVText style={getStyle(styles.link)}>{text}</QVText>
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  card: {width: '100%', padding: 12, borderRadius: 12, backgroundColor: 'default_bg_dark'},
  row: {width: 'auto', marginHorizontal: 16, marginBottom: 12},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8},
  dots: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  foot: {
    minHeight: 30,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  link: {fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'medium_light'},
});
