/*
 * Draws a name and up to three badges from one record: the top reaction, the service tag and the
 * rating, each left out when the record has nothing for it. A tap on the reaction measures its
 * icon and hands the place up to the row, which opens the global tooltip there. For the place of
 * the badges bottomTags goes before listItem, which even then makes the name smaller.
 */
import {memo, useRef} from 'react';
import {Pressable, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba, type ThemeKey} from '#/theme/theme';
import type {NamedUser} from '#/types/comments';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {UserRating} from './UserRating';
import {UserServiceTag} from './UserServiceTag';

/**
 * The memo compares these by identity: a style object made anew at each render redraws the row,
 * and a record changed in place doesn't by itself do so.
 */
type Props = {
  data?: NamedUser;
  /** The badges stand below the name. */
  bottomTags?: boolean;
  /** A smaller name. */
  listItem?: boolean;
  nameTextAddStyle?: StyleProp<TextStyle>;
  /** Of the rating bars that are not filled. */
  emptyRatingColor?: ThemeKey;
  style?: StyleProp<ViewStyle>;
};

/**
 * Used when no data comes: the row then has an empty name and no badges.
 */
const nobody: NamedUser = {};

/** A user's name and badges, beside everything that the user wrote. It is drawn anew only for another record. */
export const UserTagsRow = memo(function UserTagsRow({
  data = nobody,
  bottomTags = false,
  listItem = false,
  nameTextAddStyle,
  emptyRatingColor,
  style,
}: Props) {
  const {getColor, getStyle, lang, open} = useApp();
  // Either of blocked and deleted dims the name, but only blocked adds words to it.
  const {nickname = '', blocked, deleted, rating, mainReaction, serviceAvailable} = data;
  const explainReaction = (position: Place) =>
    open({
      type: 'global_tooltip',
      value: {subtype: 'user_top_reaction', position, text: lang('user.topReactionTooltip')},
    });
  // In the name's style list the later entry wins: smallName overrides the caller's
  // nameTextAddStyle, and the dimmed colour overrides both.
  return (
    <View style={[getStyle(bottomTags ? styles.column : styles.row), style]}>
      <QVText
        plain
        numberOfLines={1}
        style={[
          getStyle(styles.name),
          nameTextAddStyle,
          listItem && getStyle(styles.smallName),
          (blocked || deleted) && {color: hex2rgba(getColor('dark_white'), 50)},
        ]}
      >
        {blocked ? `${nickname} ${lang('comments.userBanned')}` : nickname}
      </QVText>
      <View style={getStyle(bottomTags ? styles.tagsBelow : listItem ? styles.tags : styles.tagsBeside)}>
        {mainReaction?.value ? (
          <UserTopReactionTag
            reactionCode={mainReaction.reactionCode}
            iconStyle={getStyle(styles.reaction)}
            onPressReactionIcon={explainReaction}
          />
        ) : null}
        {serviceAvailable ? <UserServiceTag /> : null}
        <UserRating
          inComments
          rating={rating}
          emptyRatingColor={emptyRatingColor}
          style={getStyle(styles.rating)}
        />
      </View>
    </View>
  );
});

/**
 * What the tooltip needs from a measurement: the size, and the position on the whole screen. The
 * first two values of measure are left out, as they don't refer to the screen.
 */
type Place = {width: number; height: number; pageX: number; pageY: number};

type TagProps = {
  reactionCode: string;
  /**
   * Must give a width and a height, because the picture fills 100% of this box; the row passes 20
   * by 20.
   */
  iconStyle: StyleProp<ViewStyle>;
  /** Receives the icon's place on the screen. */
  onPressReactionIcon?: (position: Place) => void;
};

/** The reaction that a user's comments get most often. */
function UserTopReactionTag({reactionCode, iconStyle, onPressReactionIcon}: TagProps) {
  const {lang} = useApp();
  const icon = useRef<View>(null);
  const address = useAppSelector(state => selectors.commentReactionIcon(state, reactionCode));
  // A code for which the store has no address leaves out the whole button, so that no empty box
  // takes taps.
  if (!address) return null;
  // Measures the View around the picture, not the Pressable, so the start margin of 4 doesn't
  // count as part of the icon.
  const press = () =>
    icon.current?.measure((_x, _y, width, height, pageX, pageY) =>
      onPressReactionIcon?.({width, height, pageX, pageY}),
    );
  return (
    <Pressable role="button" aria-label={lang('user.topReactionTooltip')} onPress={press}>
      <View ref={icon} style={iconStyle}>
        <QvBaseImage source={address} style={{width: '100%', height: '100%'}} />
      </View>
    </Pressable>
  );
}

const tags = {flexDirection: 'row', alignItems: 'center'} as const;
/**
 * The name's bottom padding of 2 and margin of -2 cancel out, so the extra room doesn't push
 * anything down. Each badge brings a start margin of 4; tagsBelow starts at -4, which puts the
 * first badge flush with the name.
 */
const styles = styleTable({
  row: {...tags, flexShrink: 1, maxWidth: '100%'},
  column: {alignItems: 'flex-start', flexShrink: 1, maxWidth: '100%'},
  name: {
    flexShrink: 1,
    marginTop: 3,
    // Room for what hangs below the line, which is cut off otherwise.
    paddingBottom: 2,
    marginBottom: -2,
    fontSize: 14,
    lineHeight: 14,
    fontFamily: font(500),
    color: 'dark_white',
  },
  smallName: {marginTop: 0, fontSize: 12, lineHeight: 18, fontFamily: font(600)},
  tags,
  // In the middle of the name, which stands lower than its line.
  tagsBeside: {...tags, marginBottom: -3},
  tagsBelow: {...tags, marginTop: 2, marginStart: -4},
  reaction: {width: 20, height: 20, marginStart: 4},
  rating: {marginStart: 4},
});
