/*
 * Draws the reaction button of a comment and turns a press or a hold into a reaction, a sign-in
 * request or the sheet of reactions. Counts and the user's own reaction come from useReactions,
 * and a small local state remembers what was last drawn, so that the button grows when counts
 * change. A press goes through checks on running requests, age, authorship, moderation and sign-in
 * before reactToComment is called. Whatever these checks refuse ends in the same function as a
 * hold.
 */
import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {Growing} from '#/components/reactions/Growing';
import {useReactions} from '#/components/reactions/ownReaction';
import {topReactions, totalPositive} from '#/components/reactions/topReactions';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {pulse} from '#/platform/device/haptics';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {
  isOldToReact,
  isOwnComment,
  moderates,
  reactionTargetOf,
  reactToComment,
  type ReactedComment,
} from './commentReactions';

type Props = ReactedComment & {
  /** It stands in the choice of reactions, which it would otherwise open. */
  inPicker?: boolean;
};

/**
 * Milliseconds, as delayLongPress expects.
 */
const HOLD = 500;
const REACH = 10;

/** Likes a comment or takes the reaction back, and shows how people reacted. A hold offers the other reactions. */
export function CommentReactButton({inPicker = false, ...reacted}: Props) {
  const {getColor, getStyle, open} = useApp();
  const say = useSpoken();
  const {comment} = reacted;
  const {counts, own} = useReactions(reactionTargetOf(reacted));
  const total = totalPositive(counts);

  // A list gives the button to another comment when it scrolls; that is no change of the reactions.
  const [seen, setSeen] = useState({id: comment.id, counts, hasChanged: false});
  // State is set during render, so React draws again at once with the new value. Counts are
  // compared by reference: useReactions has to return the same object while nothing changes, or
  // this would loop. When a row passes from comment 5 to comment 8, hasChanged is false and
  // nothing grows; new counts for comment 8 then make it true.
  if (seen.id !== comment.id) setSeen({id: comment.id, counts, hasChanged: false});
  else if (seen.counts !== counts) setSeen({id: comment.id, counts, hasChanged: true});

  const isOld = isOldToReact(comment);
  // An old comment that has reactions still shows them. The return has to stay below the hooks,
  // whose number must not differ between renders.
  if (isOld && !total) return null;

  // A guest is sent to sign in, also from within the picker. For a signed-in user in the picker
  // nothing happens, as the sheet is already open.
  const choose = () => {
    if (!utils.loggedIn()) open({type: 'login_benefit', key: 'comments'});
    else if (!inPicker) open({type: 'comment_react', value: {...reacted, isVisible: true}});
  };
  const like = () => {
    // Read at the moment of the press, so the flags are current without the button redrawing for
    // each of them. While either kind of comment reaction is being sent, the press is dropped.
    const state = store.getState();
    if (state.interactions.comment_reaction_fetching || state.selvar.selvar_comment_reaction_fetching) return;
    // The age is checked anew, since the comment may have grown too old after the last render.
    const isRefused = isOldToReact(comment) || isOwnComment(comment) || moderates(state, reacted.selvar);
    // With no own reaction this passes 'like' and false, which adds it. With an own 'love' it
    // passes 'love' and true, which takes that one back instead of putting a like in its place.
    if (isRefused || !utils.loggedIn()) choose();
    else reactToComment(reacted, own ?? 'like', own !== null);
  };
  const hold = () => {
    pulse();
    choose();
  };
  return (
    <Pressable
      role="switch"
      aria-checked={own !== null}
      aria-label={total ? `${say('react')}, ${total}` : say('react')}
      disabled={inPicker && isOld}
      delayLongPress={HOLD}
      hitSlop={REACH}
      onPress={like}
      onLongPress={hold}
      style={getStyle(inPicker ? styles.leading : styles.button)}
    >
      <Reach by={REACH} />
      <Growing when={seen.hasChanged} again={total}>
        {total ? (
          <>
            <Badges codes={topReactions(counts)} />
            <QVText numberOfLines={1} style={getStyle(styles.total)}>
              {utils.abbreviateNumber({num: total})}
            </QVText>
          </>
        ) : (
          <Icon name="thumbs_up_big" size={18} color={getColor('qvDarker_white')} />
        )}
      </Growing>
    </Pressable>
  );
}

/** The most frequent reactions, each behind the one before it. */
function Badges({codes}: {codes: string[]}) {
  const {getStyle} = useApp();
  const kinds = useAppSelector(({app}) => app.init_response_data?.commentReactions);
  // A code without a known kind or icon yields an empty array, which flatMap drops, so no empty
  // badge is left in the row. Until the kinds are loaded there are no badges at all, just the
  // total.
  const icons = codes.flatMap(code => kinds?.find(kind => kind.code === code)?.icon ?? []);
  // The first badge has margin 0, the later ones -4, so they overlap. With three icons the zIndex
  // runs 3, 2, 1, which keeps the first in front.
  return icons.map((icon, at) => (
    // By its place, so that a row of a list draws its next pictures where it has these.
    <View
      key={at}
      style={[
        getStyle(styles.badge),
        AppConstants.shadow,
        {marginStart: at && -4, zIndex: icons.length - at},
      ]}
    >
      <QvBaseImage source={icon} width={18} height={18} />
    </View>
  ));
}

/**
 * Shared by both styles, so the button has the same height and least width in a list and in the
 * picker.
 */
const button = {height: 30, minWidth: 44, flexDirection: 'row', alignItems: 'center'} as const;

const styles = styleTable({
  // A hold must not mark its text.
  button: {...button, justifyContent: 'flex-end', userSelect: 'none'},
  leading: {...button, alignSelf: 'flex-start', marginTop: 8, userSelect: 'none'},
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'contentBackground',
  },
  total: {
    fontSize: 12,
    lineHeight: 16,
    maxFontSize: 16,
    fontFamily: font(500),
    marginStart: 6,
    color: 'qvDarker_white',
  },
});
