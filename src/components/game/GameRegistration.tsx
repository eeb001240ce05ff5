/*
 * Lays a scrolling page over a full-screen picture, with the promise at its top and the ways to
 * sign up at its bottom. The translated promise is cut into lines by `promiseLines`, and each line
 * floats by itself. Registering, closing and the chosen provider are reported through the caller's
 * callbacks, and no state is kept here.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {UserLoginVariants} from '../people/UserLoginVariants';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {CloseButton} from '../touch/CloseButton';
import {useApp} from '../useApp';
import {Floater} from './Floater';
import {GameButton} from './GameButton';
import {GameText} from './GameText';
import {promiseLines} from './promise';

type Props = {
  onRegister: () => void;
  onClose: () => void;
  /** Hears of the provider through which the user signs in. */
  oauthCallback?: (provider: 'google' | 'apple') => void;
};

/** Invites a guest who wants to play to register. It fills the screen. */
export function GameRegistration({onRegister, onClose, oauthCallback}: Props) {
  const {getStyle, lang} = useApp();
  // Added inside the scrolled content, so that the last way to sign in can be moved clear of the
  // system's bottom bar: an inset of 34 gives a padding of 50.
  const {bottom} = useSafeAreaInsets();
  // The close button follows the scroll view as its sibling, so it lies on top and stays in place
  // while the page scrolls.
  return (
    <View style={StyleSheet.absoluteFill}>
      <QvBaseImage source={images.farmingRegistrationBG} style={StyleSheet.absoluteFill} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[getStyle(styles.page), {paddingBottom: bottom + 16}]}
      >
        <Promise />
        <View>
          <GameButton
            red
            label={lang('user.registerNew')}
            onPress={() => onRegister()}
            style={getStyle(styles.button)}
          />
          <UserLoginVariants farming oauthCallback={oauthCallback} />
        </View>
      </ScrollView>
      <CloseButton
        onPress={onClose}
        style={[getStyle(styles.close), {top: utils.getStatusBarHeight() + 16}]}
      />
    </View>
  );
}

/** Drawn once: its lines float on, whatever the page is drawn for. */
function Promise() {
  // `Floater` starts over when it gets another `children` element, even one with the same text.
  // Taking no props keeps these lines apart from the page's callbacks and insets.
  const {getStyle, lang} = useApp();
  const lines = promiseLines(lang('farming.registration.bonus'), lang('farming.registration.reward'));
  // The index serves as the key because lines can repeat, for instance when a promise names its
  // reward twice.
  return (
    <View>
      {lines.map(({isReward, text}, index) => (
        <Floater key={index}>
          <GameText fits style={getStyle(isReward ? styles.reward : styles.line)}>
            {text}
          </GameText>
        </Floater>
      ))}
    </View>
  );
}

/**
 * `flexGrow` with `space-between` pushes the buttons to the bottom of a tall screen, while on a
 * short one the page grows and scrolls. The top padding of 60% is taken from the width, not the
 * height.
 */
const styles = styleTable({
  page: {flexGrow: 1, justifyContent: 'space-between', paddingTop: '60%', paddingHorizontal: 16},
  line: {fontSize: 48, lineHeight: 56, maxFontSize: 48, marginBottom: 8, textAlign: 'center'},
  reward: {
    fontSize: 112,
    lineHeight: 140,
    maxFontSize: 112,
    marginBottom: 16,
    color: 'farmingGreen',
    textAlign: 'center',
  },
  button: {height: 56},
  close: {position: 'absolute', end: 8},
});
