/*
 * Draws a button that follows or unfollows an author, as an icon or as a text. The followed state
 * comes from the store's list of subscriptions, and a press dispatches a request and reports the
 * event without touching that list itself. Nothing is drawn for the user's own account.
 */
import {Icon} from '#/icons/Icon';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {selvarSubsActionRequestAction} from '#/store/slices/selvar';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {ifSignedIn} from '../ifSignedIn';
import {Button} from '../touch/Button';
import {useApp} from '../useApp';

type Props = {
  id: number;
  nickname?: string;
  /** "text" fills the width of its container. */
  mode?: 'default' | 'text';
  /** The side of the button that shows only an icon. */
  size?: number;
};

/** Follows an author, or no longer. All buttons of an author change when the server has agreed. */
export function SelvarFollowButton({id, nickname = '', mode = 'default', size = 40}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  // As long as the list of authors is missing, the author counts as not followed.
  const isFollowed = useAppSelector(({selvar}) => selvar.user_subscriptions.authors?.includes(id) ?? false);
  const isSelf = useAppSelector(state => selectors.userId(state) === id);
  // Must stay below the hooks, since React needs the same hooks in the same order on each render.
  if (isSelf) return null;

  // The direction comes from the state at the last render: with 3 and 7 followed, a press for
  // author 7 sends -1, and with 3 alone it sends 1. The event is reported at once, whether or not
  // the request succeeds later.
  const follow = () => {
    dispatch(selvarSubsActionRequestAction({type: 'authors', author_id: id, action: isFollowed ? -1 : 1}));
    utils.eventReporter({
      analyticsEvent: 'SubscriptionAction',
      data: {
        Language: utils.getLang(),
        Account: nickname,
        Action: isFollowed ? 'Unsubscribe' : 'Subscribe',
      },
    });
  };
  // The platform is checked before the sign-in, so a guest isn't sent to sign in for something
  // that is switched off.
  const press = () => {
    if (utils.selvarEnabled()) ifSignedIn(follow);
    else utils.onSelvarDisabledAccess();
  };
  // Names what a press will do, not the present state. It is the accessible name in both modes, as
  // the icon alone has no text.
  const label = lang(isFollowed ? 'selvar.unsub' : 'selvar.doSub');
  const isText = mode === 'text';
  return (
    <Button
      aria-label={label}
      text={isText ? label : undefined}
      onPress={press}
      animationColor={isFollowed ? hex2rgba(getColor('qvLight'), 20) : undefined}
      style={[
        isText ? getStyle(styles.wide) : {width: size, height: size},
        isFollowed && getStyle(styles.followed),
      ]}
      textStyle={isFollowed && getStyle(styles.followedText)}
    >
      {isText ? null : (
        <Icon
          name={isFollowed ? 'following' : 'follow'}
          size={20}
          color={getColor(isFollowed ? 'qvYellow' : 'qvDark')}
        />
      )}
    </Button>
  );
}

const styles = styleTable({
  wide: {width: '100%'},
  followed: {backgroundColor: 'dark_medium'},
  followedText: {color: 'white'},
});
