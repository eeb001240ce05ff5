/*
 * Introduces the game with a turning picture, a card of text and a button that starts it. The card
 * also holds the agreement's checkbox, whose state lives here and decides what the button does.
 * With the tick the onboarding ends through play; without it the user gets a warning and stays.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {AgreementRow} from '#/components/controls/AgreementRow';
import {GameButton} from '#/components/game/GameButton';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {TurningPicture} from '#/components/game/TurningPicture';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import type {GameProps} from './gameProps';

/** On short screens the button would lie below the edge. */
const sizeOn = (height: number) => (height < 780 ? 200 : 260);

/** What the game is about. It begins when the user has agreed to the policy. */
export function Onboarding({play}: GameProps) {
  const {getStyle, lang} = useApp();
  const {bottom} = useSafeAreaInsets();
  // It is held only in this component, so the tick is lost when the screen is unmounted.
  const [isAgreed, setAgreed] = useState(false);
  // The button can be pressed without the tick too, so that the warning can tell the user what is
  // still needed.
  const begin = () =>
    isAgreed ? play.endOnboarding() : utils.informUser({type: 'warning', message: lang('error.agreement')});
  // GameScreens gives the onboarding no padding at its end, so the lower inset is added here: 34
  // makes 50. The picture is 200 wide on a height of 740 and 260 from 780 on. Following the
  // agreement's link hides the game, which would otherwise go on covering the app.
  return (
    <View style={[getStyle(styles.page), {paddingBottom: bottom + 16}]}>
      <View style={getStyle(styles.vortex)}>
        <TurningPicture picture="farmingVortex" size={sizeOn(utils.getTrueScreenHeight())} duration={8000} />
      </View>
      <GameCard noGradient outerStyle={getStyle(styles.card)}>
        <GameText
          role="heading"
          style={[getStyle(styles.heading), {backgroundColor: hex2rgba('#191C1E', 60)}]}
        >
          {lang('farming.onboarding.header')}
        </GameText>
        <View style={[getStyle(styles.body), {backgroundColor: hex2rgba('#FFF', 85)}]}>
          <QVText style={getStyle(styles.text)}>{lang('farming.onboarding.description')}</QVText>
          <AgreementRow
            farming
            checked={isAgreed}
            onCheck={() => setAgreed(!isAgreed)}
            onLink={play.hide}
            textStyle={[getStyle(styles.text), getStyle(styles.consent)]}
          />
        </View>
      </GameCard>
      <GameButton
        red
        label={lang('farming.onboarding.start')}
        onPress={begin}
        style={getStyle(styles.button)}
      />
    </View>
  );
}

/**
 * The page grows to the height it is given and gathers its content at the lower end. The consent
 * style must come after text in the list, since it undoes the centring.
 */
const styles = styleTable({
  page: {flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 16},
  vortex: {alignItems: 'center', marginBottom: 16},
  card: {marginBottom: 64},
  heading: {padding: 16, fontSize: 24, lineHeight: 32, maxFontSize: 24, textAlign: 'center'},
  body: {padding: 16, gap: 12},
  text: {
    fontSize: 16,
    lineHeight: 24,
    maxFontSize: 16,
    fontFamily: font(400, true),
    color: 'qvDark',
    textAlign: 'center',
  },
  consent: {textAlign: 'auto'},
  button: {height: 56},
});
