/*
 * Fills the screen with the invitation to register: a background picture, and over it the logo,
 * the slogan, a description, the button to register and the sign-in through providers. It keeps no
 * state and moves nowhere by itself. Each way out is a callback, and whoever shows the page has to
 * hide it.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {Pressable, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {UserLoginVariants} from '#/components/people/UserLoginVariants';
import {QVText} from '#/components/text/QVText';
import {CloseButton} from '#/components/touch/CloseButton';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {GradientText} from '#/platform/drawing/gradientText';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {sloganRuns} from './sloganRuns';

/**
 * RegistrationPromotion gives the same three props to this page and to the one for the game, so a
 * change here has to suit both.
 */
type Props = {
  onRegister: () => void;
  onClose: () => void;
  /** A provider's sign-in has been begun. */
  oauthCallback: (provider: 'google' | 'apple') => void;
};

/** Tells over the whole screen why to register. */
export function PromotionPage({onRegister, onClose, oauthCallback}: Props) {
  const {getStyle, lang} = useApp();
  // The picture is drawn in the size of the window, and the hook draws it anew when that size
  // changes.
  const {width, height} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  // Added to the distance of both the logo and the close button from the top. With a status bar of
  // 24 they stand at 80 and 40.
  const top = utils.getStatusBarHeight();
  // Marked and plain parts of the slogan share one style, so that they differ only in how the
  // letters are coloured.
  const slogan = [getStyle(styles.slogan), leadingEdge()];
  // The order makes the layers: the picture lies at the bottom, and the close button comes last
  // and outside the ScrollView, so it stays in place while the content scrolls beneath it. The
  // parts of the slogan have no ids, and their index is enough of a key because they are cut from
  // one text in a fixed order.
  return (
    <View style={{flex: 1}}>
      <View style={[StyleSheet.absoluteFill, {top: -utils.getNavBarBottomInset()}]}>
        <Icon name="promo_auth_bg" width={width} height={height} />
      </View>
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.content)}>
        <View style={[getStyle(styles.logo), {marginTop: top + 56}]}>
          <Icon name="qv_logo_w_text" width={182} height={102} />
        </View>
        <View role="heading" style={getStyle(styles.runs)}>
          {sloganRuns(lang('user.promoAuth.slogan')).map(({text, isMarked}, index) =>
            isMarked ? (
              <GradientText key={index} style={slogan}>
                {text}
              </GradientText>
            ) : (
              <QVText key={index} style={slogan}>
                {text}
              </QVText>
            ),
          )}
        </View>
        <View style={[getStyle(styles.bottom), {paddingBottom: bottom + 16}]}>
          <QVText style={getStyle(styles.description)}>{lang('user.promoAuth.description')}</QVText>
          <Pressable role="button" onPress={onRegister}>
            <LinearGradient
              colors={['#F9D423', '#FF4E50']}
              locations={[0.05, 0.9]}
              style={getStyle(styles.register)}
            >
              <QVText style={getStyle(styles.registerText)}>
                {`${lang('user.registerNew')} ${utils.isRTL() ? '←' : '→'}`}
              </QVText>
            </LinearGradient>
          </Pressable>
          <UserLoginVariants oauthCallback={oauthCallback} />
        </View>
      </ScrollView>
      <CloseButton onPress={onClose} style={[getStyle(styles.close), {top: top + 16}]} />
    </View>
  );
}

/**
 * On a high screen the content grows to the full height and the slogan takes what is left over,
 * which pushes the button to the bottom. On a low one nothing is squeezed and the page scrolls.
 * The close button is placed by "end", so it changes sides in languages written from right to
 * left.
 */
const styles = styleTable({
  content: {flexGrow: 1, alignItems: 'center'},
  logo: {width: 182, height: 102},
  runs: {
    width: '100%',
    flexGrow: 1,
    paddingTop: 44,
    paddingHorizontal: 16,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  slogan: {
    fontSize: 36,
    lineHeight: 44,
    maxFontSize: 36,
    letterSpacing: -1,
    fontFamily: font(900),
    color: 'white',
  },
  bottom: {width: '100%', paddingHorizontal: 16},
  description: {
    marginVertical: 24,
    fontSize: 12,
    lineHeight: 19,
    fontFamily: font(600),
    color: 'qvLight',
    textAlign: 'center',
  },
  register: {minHeight: 48, paddingVertical: 12, borderRadius: 8, justifyContent: 'center'},
  registerText: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'white',
    textAlign: 'center',
  },
  close: {position: 'absolute', end: 16},
});
