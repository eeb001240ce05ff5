/*
 * Puts the question of saving into a modal and passes each of its three outcomes to the opener as
 * a callback of its own. It holds no state: the opener decides through `visible` when it shows.
 */
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  visible: boolean;
  onSave: () => void;
  /** "Cancel" drops all changes. */
  onDrop: () => void;
  /** The system's back button keeps them. */
  onClose: () => void;
};

/** Whether changes shall be saved. */
export function SaveQuestion({visible, onSave, onDrop, onClose}: Props) {
  const {getStyle, lang} = useApp();
  // Cancel drops the changes while `hideModal` keeps them, so the two must stay separate
  // callbacks.
  return (
    <SimpleModal
      visible={visible}
      hideOnCancel={false}
      onOKpress={onSave}
      onCancelPress={onDrop}
      hideModal={onClose}
    >
      <QVText role="heading" style={getStyle(styles.question)}>
        {lang('common.saveChange')}?
      </QVText>
    </SimpleModal>
  );
}

const styles = styleTable({
  question: {
    margin: 8,
    marginBottom: 24,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
  },
});
