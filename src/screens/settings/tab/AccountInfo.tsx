/*
 * Draws the account card of the settings tab in one of two forms. For `loggedIn` it shows
 * `Account`, with the avatar, the nickname and two ways onward; for the other two types it shows
 * `Invitation`, with the buttons for signing in and registering. It keeps no state: the type and
 * the user's data come from the parent, and presses go back to it through the callbacks.
 */
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {AuthPayload} from '#/types/user';

type Props = {
  /** "activate" is a signed-in user who hasn't finished the registration. */
  infoType: 'suggestLogin' | 'activate' | 'loggedIn';
  /**
   * Drawn only for `loggedIn`; in the other cases it is passed along too, but `Invitation` doesn't
   * read it.
   */
  userData: AuthPayload;
  onSignIn: () => void;
  onRegister: () => void;
  /**
   * Called by the link in `Account` and, unless `infoType` is `suggestLogin`, by a press on the
   * card itself.
   */
  onAccountInfo: () => void;
  onPublicProfile: () => void;
};

/** The account's card: who is signed in, or what signing in brings. */
export function AccountInfo({infoType, onAccountInfo, ...rest}: Props) {
  // For `activate` the card shows the invitation, but a press beside its buttons still leads to
  // `onAccountInfo`. For `suggestLogin` the card has no press handler and only the buttons act.
  const {getStyle} = useApp();
  return (
    <ShadowContainer
      onPress={infoType === 'suggestLogin' ? undefined : onAccountInfo}
      debounce={1000}
      // For fingers only: what it holds is what a screen reader or the keyboard reaches.
      accessible={false}
      role="none"
      tabIndex={-1}
      style={getStyle(styles.card)}
    >
      {infoType === 'loggedIn' ? (
        <Account {...rest} onAccountInfo={onAccountInfo} />
      ) : (
        <Invitation {...rest} />
      )}
    </ShadowContainer>
  );
}

/**
 * The settings link runs the same callback as the card around it. It has to stay, because the card
 * is closed to screen readers and the keyboard, and the link is their way in.
 */
function Account({
  userData,
  onAccountInfo,
  onPublicProfile,
}: Pick<Props, 'userData' | 'onAccountInfo' | 'onPublicProfile'>) {
  const {getColor, getStyle, lang} = useApp();
  // The profile button holds nothing but an icon, so it needs a spoken label.
  const say = useSpoken();
  return (
    <>
      <UserAvatar userId={userData.id} userPic={userData.image ?? ''} />
      <QVText plain style={getStyle(styles.nickname)}>
        {userData.nickname}
      </QVText>
      <View style={getStyle(styles.line)} />
      <View style={getStyle(styles.settings)}>
        <DebouncedTouchable onPress={onAccountInfo} style={getStyle(styles.link)}>
          <View style={getStyle(styles.icon)}>
            <Icon name="user" size={18} color={getColor('dark_light')} />
          </View>
          <QVText style={getStyle(styles.linkText)}>{lang('user.accountSettings')}</QVText>
        </DebouncedTouchable>
        <DebouncedTouchable
          aria-label={say('profile')}
          onPress={onPublicProfile}
          style={getStyle(styles.profile)}
        >
          <Icon name="user_action" size={24} color={getColor('dark_light')} />
        </DebouncedTouchable>
      </View>
    </>
  );
}

function Invitation({onSignIn, onRegister}: Pick<Props, 'onSignIn' | 'onRegister'>) {
  const {getStyle, lang} = useApp();
  return (
    <>
      <QVText role="heading" style={getStyle(styles.title)}>
        {lang('user.account')}
      </QVText>
      <QVText style={getStyle(styles.text)}>{lang('user.loginAbilities')}</QVText>
      <ButtonPair gap={12} style={{marginTop: 16}}>
        <Button shared shadow text={lang('user.signIn')} onPress={onSignIn} style={getStyle(styles.signIn)} />
        <Button shared text={lang('user.registerNew')} onPress={onRegister} />
      </ButtonPair>
    </>
  );
}

/**
 * Colours are names here and get their values through `getStyle` at render. Some margins undo the
 * card's padding of 16: -12 below the settings row leaves 4 under it. The profile button is 44
 * wide around an icon of 24, so 10 are free on each side, and its end margin of -10 brings the
 * icon itself to the padding's edge.
 */
const styles = styleTable({
  card: {padding: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  nickname: {
    marginTop: 12,
    fontSize: 16,
    lineHeight: 22,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
  line: {height: 1, marginTop: 16, backgroundColor: 'separator'},
  settings: {flexDirection: 'row', alignItems: 'center', marginTop: 4, marginBottom: -12},
  link: {flexShrink: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center'},
  // Over the icons of the menu below.
  icon: {width: 56, marginStart: -16, alignItems: 'center'},
  linkText: {
    flexShrink: 1,
    marginEnd: 16,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_white',
  },
  profile: {
    width: 44,
    height: 44,
    marginStart: 'auto',
    marginEnd: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {fontSize: 17, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
  text: {marginTop: 8, fontSize: 13, lineHeight: 19, fontFamily: font(400), color: 'medium_light'},
  signIn: {backgroundColor: 'white'},
});
