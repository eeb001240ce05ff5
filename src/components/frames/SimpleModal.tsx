/*
 * Shows a card with two buttons in a ModalWrapper and sends each way out to its own callback. The
 * left button calls `onCancelPress` and then, unless told otherwise, `hideModal`; the right one
 * calls only `onOKpress`. It holds no state of its own: the dialog stays until its owner changes
 * `visible`.
 */
import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {Button} from '../touch/Button';
import {ButtonPair} from '../touch/ButtonPair';
import {useApp} from '../useApp';
import {ModalWrapper} from './ModalWrapper';

type Props = {
  visible?: boolean;
  /** The question or message. */
  children?: ReactNode;
  /**
   * Only a missing text falls back to the translated one; an empty string is kept as it is.
   */
  leftButtonText?: string;
  rightButtonText?: string;
  /** Its owner closes the dialog when it is done. */
  onOKpress?: () => void;
  /**
   * Belongs to the left button alone: the back button goes straight to `hideModal`.
   */
  onCancelPress?: () => void;
  hideModal?: () => void;
  hideOnCancel?: boolean;
  reversedButtons?: boolean;
  preserveTextCase?: boolean;
  /**
   * Tied to `visible` turning false, not to the end of the fade.
   */
  onModalHide?: () => void;
  /**
   * `hideModal` doesn't stand in for it when a tap lands beside the card.
   */
  onBackdropPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A dialog with two answers. */
export function SimpleModal({
  visible = true,
  children,
  leftButtonText,
  rightButtonText,
  onOKpress,
  onCancelPress,
  hideModal,
  hideOnCancel = true,
  reversedButtons = false,
  preserveTextCase = false,
  onModalHide,
  onBackdropPress,
  style,
}: Props) {
  const {getStyle, lang} = useApp();
  const cancel = () => {
    // The owner hears of the answer first, and only then is asked to hide the dialog.
    onCancelPress?.();
    if (hideOnCancel) hideModal?.();
  };
  return (
    <ModalWrapper
      isVisible={visible}
      onBackdropPress={onBackdropPress}
      onBackButtonPress={hideModal}
      onModalHide={onModalHide}
    >
      <View style={[getStyle(styles.card), AppConstants.shadow, style]}>
        {children}
        <ButtonPair reversed={reversedButtons}>
          <Button
            shared
            deCap={!preserveTextCase}
            noBackground
            text={leftButtonText ?? lang('common.cancel')}
            textStyle={getStyle(styles.cancel)}
            onPress={cancel}
          />
          <Button
            shared
            deCap={!preserveTextCase}
            text={rightButtonText ?? lang('common.ok')}
            onPress={onOKpress}
          />
        </ButtonPair>
      </View>
    </ModalWrapper>
  );
}

/**
 * The minimum height includes the padding, and `space-between` keeps the buttons at the bottom
 * when the content is low. The caller's `style` comes last and wins: QuestionModal lowers 116 to
 * 80.
 */
const styles = styleTable({
  card: {
    width: '100%',
    minHeight: 116,
    padding: 16,
    borderRadius: 8,
    justifyContent: 'space-between',
    backgroundColor: 'defaultBackground',
  },
  cancel: {color: 'dark_light'},
});
