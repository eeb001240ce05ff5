/*
 * Draws the strip of an article or post that holds two things: a comment counter, which appears
 * from one comment on, and the reaction button. The comment count comes from the store slice that
 * `selvar` picks, with the caller's number as the fallback. Reacting itself is left to
 * ReactButton, which gets the row's remaining props and reads and sends reactions on its own.
 */
import {useRef} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {ReactButton, type ReactButtonProps} from './ReactButton';

/**
 * Picked from the button's own props, so the two types can't drift apart. Those the row doesn't
 * need itself travel on in `reacting`.
 */
type Props = Pick<
  ReactButtonProps,
  'articleId' | 'selvar' | 'link' | 'authorIsSelf' | 'newsCard' | 'fixedHeight' | 'onReact'
> & {
  /** Shown until the number is known better. */
  commentCount?: number;
  onComment?: () => void;
  /** The screen's name in the reports about posts. */
  analyticsScreen?: string;
  /** A first-run tooltip points at the reaction button. */
  shouldReportDimensions?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The number is 30 high; a finger needs 44. */
const REACH = 7;

/** How many people commented on an article or post, and how they reacted. */
export function NewsInteractRow({
  articleId,
  selvar = false,
  newsCard = false,
  commentCount = 0,
  onComment,
  analyticsScreen = 'Selvar',
  shouldReportDimensions = false,
  style,
  ...reacting
}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const reaction = useRef<View>(null);
  // Articles and posts count their ids separately, so the slice has to follow `selvar`: article 7
  // and post 7 are different things with different counts.
  const known = useAppSelector(({interactions, selvar: posts}) =>
    selvar ? posts.selvar_comments_count_by_post[articleId] : interactions.comments_by_article[articleId],
  );
  // A known 0 wins over the caller's number: with 0 in the store and a `commentCount` of 3 the
  // counter disappears. Only a missing entry falls back to 3.
  const comments = known ?? commentCount;
  // The row's `newsCard` defaults to false, the button's to true. The row therefore passes its
  // value on explicitly, and counter and button get the same colour.
  const color = getColor(newsCard ? 'qvDarker_white' : 'textWhite');
  return (
    <View style={[getStyle(styles.row), style]}>
      {comments < 1 ? null : (
        <DebouncedTouchable
          aria-label={`${say('comments')}, ${comments}`}
          hitSlop={REACH}
          onPress={onComment}
          style={getStyle(styles.comments)}
        >
          <Reach by={REACH} sides={3} />
          <Icon name="comments_bold" size={18} color={color} />
          <QVText numberOfLines={1} style={[getStyle(styles.count), {color}]}>
            {comments}
          </QVText>
        </DebouncedTouchable>
      )}
      <View
        ref={reaction}
        onLayout={
          shouldReportDimensions
            ? () => utils.cacheLayoutDimensions(reaction.current, 'NewsReactionTooltip')
            : undefined
        }
        style={getStyle(styles.reaction)}
      >
        <ReactButton
          {...reacting}
          articleId={articleId}
          selvar={selvar}
          newsCard={newsCard}
          fromScreen={selvar ? analyticsScreen : 'News'}
        />
      </View>
    </View>
  );
}

/**
 * With `box-none` the empty part of the row lets touches through to what lies beneath, while the
 * counter and the button still take theirs.
 */
const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'box-none'},
  comments: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 50,
    height: 30,
  },
  // The hole of its first-run hint reckons with this room.
  reaction: {paddingStart: 6},
  count: {fontSize: 11, lineHeight: 15, maxFontSize: 14, fontFamily: font(500), marginStart: 4},
});
