/*
 * Draws the signed-in user's picture as a button that opens UserInfoScreen for that user's id. Id
 * and picture both come from auth_payload in the store, so without one there is no button.
 */
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {UserAvatar} from '../people/UserAvatar';
import {useSpoken} from '../text/useSpoken';
import {Ripple} from '../touch/Ripple';
import {useApp} from '../useApp';

/** Leads to the signed-in user's own page. */
export function OwnAvatar() {
  const {getStyle} = useApp();
  const say = useSpoken();
  const id = useAppSelector(({user}) => user.auth_payload?.id);
  const picture = useAppSelector(({user}) => user.auth_payload?.image);
  // Stands after the hooks, which must run on each render. An id of 0 would still draw the button.
  if (id === undefined) return null;
  return (
    <Ripple
      aria-label={say('profile')}
      onPress={() => navigationRef.navigate('UserInfoScreen', {from: 'Selvar', id})}
      style={getStyle(styles.button)}
    >
      <UserAvatar userPic={picture} userId={id} size={24} />
    </Ripple>
  );
}

/**
 * The picture of 24 centred in 40 leaves 8 on either side; `start: -8` takes that margin back at
 * the leading edge.
 */
const styles = styleTable({
  button: {width: 40, height: '100%', start: -8, alignItems: 'center', justifyContent: 'center'},
});
