/*
 * Shows a message in a card over the screen, under a fixed error title, with one button to close
 * it. The text arrives already translated.
 */
import {View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Tells why something can't go on. */
export function InfoModal({text, hideModal}: {text: string; hideModal: () => void}) {
  // `isVisible` is constantly on, so the parent shows the modal by rendering it and must stop
  // rendering it in `hideModal`. The backdrop, the system's back button and the close button all
  // end there, and none of them reports anything else.
  const {getStyle, lang} = useApp();
  return (
    <ModalWrapper isVisible onBackdropPress={hideModal} onBackButtonPress={hideModal}>
      <View style={[getStyle(styles.card), AppConstants.shadow]}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('error.title')}
        </QVText>
        <QVText style={getStyle(styles.text)}>{text}</QVText>
        <Button text={lang('common.close')} onPress={hideModal} style={getStyle(styles.close)} />
      </View>
    </ModalWrapper>
  );
}

/**
 * `minHeight` lets the card grow with a long message instead of cutting it off.
 */
const styles = styleTable({
  card: {
    width: '100%',
    minHeight: 119,
    padding: 16,
    gap: 8,
    borderRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white', textAlign: 'center'},
  close: {width: '100%', marginTop: 8},
});
