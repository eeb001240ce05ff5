/*
 * Shows the languages in a modal and leaves the decisions to its parent. It holds no state:
 * `visible` opens it, a tapped row hands its whole option to `onChangeLang`, and closing is asked
 * for through `hideModal`. A tapped row doesn't close the modal by itself, so the parent has to
 * clear `visible`, as `SettingsScreen` does in `changeLanguage`.
 */
import {ScrollView, View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {utils} from '#/utils';

type Props = {
  visible: boolean;
  /**
   * Each `value` must be unique, as it identifies the row for React; the option's `key` is the
   * text shown.
   */
  languages: readonly utils.LanguageOption[];
  /**
   * Called for the current language too, so the receiver has to tell whether anything changes.
   */
  onChangeLang: (language: utils.LanguageOption) => void;
  /**
   * Shared by the backdrop, the back button and the close button.
   */
  hideModal: () => void;
};

/** Lists the languages and reports the tapped one. */
export function LangModal({visible, languages, onChangeLang, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <ModalWrapper isVisible={visible} onBackdropPress={hideModal} onBackButtonPress={hideModal}>
      <View style={[getStyle(styles.box), AppConstants.shadow]}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('settingsC.chooseLanguage')}
        </QVText>
        <ScrollView style={getStyle(styles.list)}>
          {languages.map(language => (
            <DebouncedTouchable
              key={language.value}
              onPress={() => onChangeLang(language)}
              style={getStyle(styles.row)}
            >
              <QVText style={getStyle(styles.language)}>{language.key}</QVText>
            </DebouncedTouchable>
          ))}
        </ScrollView>
        <DebouncedTouchable onPress={hideModal} style={getStyle(styles.close)}>
          <QVText style={getStyle(styles.closeText)}>{lang('common.close').toUpperCase()}</QVText>
        </DebouncedTouchable>
      </View>
    </ModalWrapper>
  );
}

/**
 * The list is as high as its rows up to 300 and scrolls beyond that: at their least height of 40,
 * seven rows take 280 and fit, while an eighth would need 320.
 */
const styles = styleTable({
  box: {
    width: 328,
    maxWidth: '100%',
    padding: 24,
    paddingBottom: 12,
    borderRadius: 8,
    backgroundColor: 'defaultBackground',
  },
  title: {fontSize: 18, lineHeight: 24, fontFamily: font(700), color: 'dark_white'},
  list: {maxHeight: 300, flexGrow: 0, marginTop: 24},
  row: {minHeight: 40, justifyContent: 'center', alignItems: 'flex-start'},
  language: {fontSize: 16, lineHeight: 24, fontFamily: font(400), color: 'qvBlue'},
  close: {minHeight: 44, marginTop: 8, alignSelf: 'flex-end', justifyContent: 'center'},
  closeText: {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white'},
});
