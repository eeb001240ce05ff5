/*
 * Shows the amount of the reward with a button to claim it and two ways to close without claiming.
 * Everything it tells comes from the retrodrop entry of the game's info, and without a value there
 * it draws nothing. The translated texts hold placeholders that are filled in here, while claiming
 * and closing are handed on to play.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {Floater} from '#/components/game/Floater';
import {GameButton} from '#/components/game/GameButton';
import {CloseButton} from '#/components/touch/CloseButton';
import {GameText} from '#/components/game/GameText';
import {mirrored} from '#/components/pictures/mirrored';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import type {GameProps} from './gameProps';

/** The one-time reward for the months that the user has been with the app. */
export function BonusDialog({game, play}: GameProps) {
  const {getStyle, lang} = useApp();
  // Both the info and its entry may be absent. The value is then 0, which the check below takes as
  // nothing to offer.
  const {value = 0, fullMonths} = game.info?.retrodrop ?? {};
  // With 3 full months the phrase gets a 3 for [months] and then itself replaces
  // [months_description] in the first text below. For 0 or no months it is empty, so that the
  // placeholder vanishes instead of being shown.
  const months = fullMonths
    ? lang('farming.bonus.description.months').replace('[months]', String(fullMonths))
    : '';
  const close = () => play.close('bonus');
  // Another phone of the user has taken it.
  if (!value) return null;
  // The box has a fixed share of the height, 480 on a screen of 800. Longer texts scroll inside
  // it, but the cross stands outside the scroll view and stays in its corner.
  return (
    <ModalWrapper isVisible blurAmount={3} closable={false} onBackButtonPress={close}>
      <View style={[getStyle(styles.box), {height: utils.getTrueScreenHeight() * 0.6}]}>
        <QvBaseImage source={images.farmingBonusBG} style={[StyleSheet.absoluteFill, mirrored()]} />
        <ScrollView contentContainerStyle={getStyle(styles.content)}>
          <View style={getStyle(styles.texts)}>
            <GameText role="heading" style={getStyle(styles.title)}>
              {lang('farming.bonus')}
            </GameText>
            <GameText style={getStyle(styles.text)}>
              {lang('farming.bonus.description.start').replace('[months_description]', months)}
            </GameText>
            <GameText style={getStyle(styles.text)}>{lang('farming.bonus.description.end')}</GameText>
            <Floater style={{marginTop: 10}}>
              <GameText fits style={getStyle(styles.amount)}>
                {`${utils.formatNumber({n: value})} ${lang('farming.tps')}`}
              </GameText>
            </Floater>
          </View>
          <GameButton
            label={lang('farming.bonus.claim')}
            onPress={play.claimBonus}
            style={getStyle(styles.button)}
          />
        </ScrollView>
        <CloseButton onPress={close} style={getStyle(styles.close)} />
      </View>
    </ModalWrapper>
  );
}

/**
 * In content, flexGrow with space-between pushes the button to the lower edge while the texts are
 * short, and still lets them outgrow the box when they are long.
 */
const styles = styleTable({
  box: {width: '100%', borderRadius: 28, overflow: 'hidden'},
  content: {flexGrow: 1, justifyContent: 'space-between'},
  texts: {width: '90%', paddingTop: 40, paddingHorizontal: 16},
  title: {fontSize: 28, lineHeight: 36, maxFontSize: 28, marginBottom: 16},
  text: {fontSize: 14, lineHeight: 22, marginBottom: 8},
  // Figures are read from the left, but begin where the other lines do.
  amount: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    fontSize: 62,
    lineHeight: 72,
    maxFontSize: 62,
    color: 'farmingGreen',
  },
  button: {height: 56, margin: 18},
  close: {position: 'absolute', top: 16, end: 16},
});
