/*
 * Asks for a yes before a whole tab is picked, naming the number of sources and the language. It
 * keeps no state: the parent decides through visible whether it shows, and both callbacks are
 * passed on to SimpleModal.
 */
import {View} from 'react-native';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  visible: boolean;
  /**
   * CustomizeFeedScreen passes the number of all sources in the tab, those already picked
   * included.
   */
  count: number;
  /** The tab's language code, or "Twitter". */
  language: string;
  /**
   * In CustomizeFeedScreen this also closes the question, since doPickAll ends by setting allIds
   * to null.
   */
  onOKpress: () => void;
  hideModal: () => void;
};

/** Asks whether all sources of a tab shall be picked. */
export function PickAllModal({visible, count, language, onOKpress, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  // Joined with single blanks. For 12 sources of EN, "12", the noun for that count and "(EN)"
  // stand between the two translated halves.
  const question = [
    lang('newsSources.dogeQuestionBegin'),
    count,
    lang('news.sourceCount', count),
    `(${language})`,
    lang('newsSources.dogeQuestionEnd'),
  ];
  return (
    <SimpleModal
      visible={visible}
      leftButtonText={lang('newsSources.nope')}
      rightButtonText={lang('newsSources.yep')}
      onOKpress={onOKpress}
      hideModal={hideModal}
    >
      <View style={getStyle(styles.content)}>
        <QvBaseImage source={images.doge} width={128} height={128} />
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('newsSources.doge')}
        </QVText>
        <QVText style={getStyle(styles.text)}>{question.join(' ')}</QVText>
      </View>
    </SimpleModal>
  );
}

const styles = styleTable({
  content: {alignItems: 'center', gap: 8, marginBottom: 24},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light', textAlign: 'center'},
});
