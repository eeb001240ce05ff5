/*
 * Shows the summary of reactions to an article or post as a switch that gives or takes back the
 * user's own. Counts and own reaction come from the store through useReactions; a tap goes out
 * through sendReaction, and the numbers change only once the store does. The last seen id and
 * counts are kept in state and compared while rendering, which tells a real change from a list
 * that reuses the button. A real change makes the summary grow in, and one that hasEarnedPoints
 * credits to a recent tap also starts the flight of points.
 */
import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {pulse} from '#/platform/device/haptics';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {Growing} from './Growing';
import {OnScreenPosMeasurer} from './OnScreenPosMeasurer';
import {OverlappingIcons} from './OverlappingIcons';
import {isSending, sendReaction, useReactions} from './ownReaction';
import {hasEarnedPoints, noteTap} from './pointsForTaps';
import type {ReactionTarget} from './reactionTargets';
import {reportReaction} from './reportReaction';
import {topReactions, totalOf} from './topReactions';

export type ReactButtonProps = {
  /** The article, or the post. */
  articleId: number;
  /**
   * Decides the kind of target, and with it the part of the store that is read and the request
   * that is sent.
   */
  selvar?: boolean;
  /** The article's address, for analytics. */
  link?: string;
  /** The user wrote the post. */
  authorIsSelf?: boolean;
  /**
   * Shows the bare icon without its label while there are no reactions, and takes precedence over
   * `newsCard` in the choice of colour.
   */
  inHeader?: boolean;
  bigButton?: boolean;
  /** It stands on the card's own ground; otherwise over a picture. */
  newsCard?: boolean;
  /** The height while there are no reactions. */
  fixedHeight?: number;
  fromScreen?: string;
  /** Opens the choice of reactions. */
  onReact?: () => void;
};

/**
 * In milliseconds. A press that lasts this long calls `onLongPress` and no longer `onPress`, so a
 * hold doesn't also send a like.
 */
const HOLD = 500;

/** Likes an article or post or takes the reaction back, and shows how people reacted. A hold offers the other reactions. */
export function ReactButton({
  articleId,
  selvar = false,
  link = '',
  authorIsSelf = false,
  inHeader = false,
  bigButton = false,
  newsCard = true,
  fixedHeight,
  fromScreen = '',
  onReact,
}: ReactButtonProps) {
  const {getColor, getStyle, lang, open} = useApp();
  const say = useSpoken();
  const kinds = useAppSelector(({app}) => app.init_response_data?.articleReactions);
  const target: ReactionTarget = {kind: selvar ? 'post' : 'article', id: articleId};
  // The counts are compared deeply in useReactions, so this object stays the same one until a
  // number changes. The comparison by reference below relies on that.
  const {counts, own} = useReactions(target);
  const total = totalOf(counts);

  // A list gives the button to another article when it scrolls; that is no change of the reactions.
  const [seen, setSeen] = useState({articleId, counts, hasChanged: false, earned: false});
  // State set while rendering makes React render again before anything is drawn, so a reused
  // button doesn't show the former article's animation. Both branches store the current id and
  // counts; the next pass then matches neither, which ends the repetition.
  if (seen.articleId !== articleId) {
    setSeen({articleId, counts, hasChanged: false, earned: false});
  } else if (seen.counts !== counts) {
    // Needs the former counts, so it has to run before they are replaced. For an article tapped
    // less than ten seconds ago, a total going from 4 to 5 earns points; 5 to 4 doesn't.
    const earned = hasEarnedPoints(target, seen.counts, counts);
    setSeen({articleId, counts, hasChanged: true, earned});
  }

  const askToSignIn = () => open({type: 'login_benefit', key: 'reactions'});
  // The order matters: a tap during a running request is dropped silently, so a quick double tap
  // can't give a reaction and take it back at once. Guests are then asked to sign in, and authors
  // are told about their own post, before anything is sent.
  const like = () => {
    if (isSending(target) || store.getState().interactions.reaction_fetching) return;
    if (!utils.loggedIn()) return askToSignIn();
    if (authorIsSelf) {
      utils.informUser({type: 'neutral', message: lang('selvar.reactionOwnPost')});
      return;
    }
    // Noted before sending, so that the time is known when the new counts arrive.
    noteTap(target);
    // A tap takes back whatever the user gave, not just a like: with an own reaction `love` it
    // sends `love` as taken back, with none it gives `like`.
    sendReaction(target, own ?? 'like', own !== null);
    reportReaction({
      code: own ?? 'like',
      to: selvar ? 'Selvar Post' : 'Post',
      screen: fromScreen,
      newsData: {id: articleId, link},
      selvar,
    });
  };
  // This doesn't look at `authorIsSelf`; ReactionChoice checks the author itself when a reaction
  // is chosen.
  const choose = () => {
    pulse();
    if (utils.loggedIn()) onReact?.();
    else askToSignIn();
  };

  const color = getColor(inHeader ? 'dark_white' : newsCard ? 'qvDarker_white' : 'textWhite');
  // Stands last in the style arrays, so its size of 12 beats the 11 or 10 before it. Without
  // `bigButton` it is false, which style arrays ignore.
  const largeText = bigButton && getStyle(styles.bigText);
  // Growing uses the total as the key of its animated view, so a step from 5 to 6 mounts the
  // content anew and plays the zoom again.
  const content = total ? (
    <Growing when={seen.hasChanged} again={total}>
      <OverlappingIcons items={topReactions(counts)} allIcons={kinds ?? []} bigIcons={bigButton} />
      <QVText numberOfLines={1} style={[getStyle(styles.total), {color}, largeText]}>
        {utils.abbreviateNumber({num: total})}
      </QVText>
      {seen.earned ? <OnScreenPosMeasurer adjustX={bigButton ? 6 : 0} /> : null}
    </Growing>
  ) : (
    <View style={row}>
      <Icon name={bigButton ? 'thumbs_up_big' : 'like_bold'} size={inHeader ? 21 : 20} color={color} />
      {inHeader ? null : (
        <QVText numberOfLines={1} style={[getStyle(styles.label), {color}, largeText]}>
          {lang('news.react')}
        </QVText>
      )}
    </View>
  );
  return (
    <Pressable
      role="switch"
      aria-checked={own !== null}
      aria-label={total ? `${say('react')}, ${total}` : say('react')}
      delayLongPress={HOLD}
      hitSlop={4}
      onPress={like}
      onLongPress={choose}
      style={[
        getStyle(styles.button),
        getStyle(total ? styles.summary : styles.like),
        !total && {height: fixedHeight},
      ]}
    >
      {content}
    </Pressable>
  );
}

const row = {flexDirection: 'row', alignItems: 'center'} as const;

const styles = styleTable({
  // A hold must not mark its text.
  button: {justifyContent: 'center', userSelect: 'none'},
  like: {minWidth: 50, minHeight: 30, alignItems: 'center'},
  summary: {minWidth: 44, minHeight: 38, alignItems: 'flex-end'},
  label: {fontSize: 10, lineHeight: 14, maxFontSize: 13, fontFamily: font(500), marginStart: 4},
  total: {fontSize: 11, lineHeight: 15, maxFontSize: 14, fontFamily: font(500), marginStart: 4},
  bigText: {fontSize: 12, lineHeight: 17},
});
