/*
 * Wraps the text input in a box and hands that box to the caller when the input gains the focus,
 * so that the whole field can be brought into view.
 */
import {useRef} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import type {QVInputProps} from '#/components/input/inputProps';
import {QVInput} from '#/components/input/QVInput';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';

type Props = Omit<QVInputProps, 'style' | 'onFocus'> & {
  /** Called when the field takes the focus. */
  onShow: (field: View | null) => void;
  /**
   * Styles the outer box; the input's own look is fixed below.
   */
  style?: StyleProp<ViewStyle>;
};

/** A text field of a transaction. */
export function EditedField({onShow, style, ...input}: Props) {
  const {getStyle} = useApp();
  const box = useRef<View>(null);
  return (
    <View ref={box} style={style}>
      <QVInput
        noShadow
        {...input}
        onFocus={isFocused => {
          // The handler also receives false, which must not report the field.
          if (isFocused) onShow(box.current);
        }}
        style={getStyle(styles.input)}
      />
    </View>
  );
}

const styles = styleTable({input: {minHeight: 56, borderWidth: 1, borderColor: 'separator'}});
