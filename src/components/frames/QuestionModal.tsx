import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {SimpleModal} from './SimpleModal';

type Props = {
  visible?: boolean;
  text?: string;
  /** Its owner closes the dialog when it is done. */
  onOKpress?: () => void;
  hideModal?: () => void;
};

/** A question that is answered by OK or Cancel. */
export function QuestionModal({visible, text = '', onOKpress, hideModal}: Props) {
  const {getStyle} = useApp();
  return (
    <SimpleModal visible={visible} onOKpress={onOKpress} hideModal={hideModal} style={getStyle(styles.card)}>
      {/* It may hold a name that somebody chose. */}
      <QVText plain role="heading" style={getStyle(styles.question)}>
        {text}
      </QVText>
    </SimpleModal>
  );
}

const styles = styleTable({
  card: {minHeight: 80},
  question: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
    margin: 8,
    marginBottom: 24,
  },
});
