/*
 * Shows a code as single-digit inputs and moves the focus between them while the user types. The
 * digits belong to the parent: a key goes through `typeInto`, the changed cells go out by
 * `onChange`, and they come back as `cells`. Only the focused index and the references to the
 * inputs are kept here. The parent can send the focus back to the start through the `focusFirst`
 * handle.
 */
import {useImperativeHandle, useRef, useState, type Ref} from 'react';
import {TextInput} from 'react-native';
import {fontScaling} from '#/components/text/fontScaling';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {LeftToRight} from '#/platform/drawing/leftToRight';
import {bareField} from '#/platform/drawing/textField';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {nextCell, typeInto, type Cells} from './typedCode';

export type CodeCellsHandle = {focusFirst: () => void};

type Props = {
  cells: Cells;
  onChange: (cells: Cells) => void;
  /** Takes no input. */
  isPausing: boolean;
  /** Looks disabled, but keeps the focus, so that the keyboard stays. */
  isWaiting: boolean;
  ref?: Ref<CodeCellsHandle>;
};

/** Four cells for the digits of a code; they run from left to right in every language. */
export function CodeCells({cells, onChange, isPausing, isWaiting, ref}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  // Starts at 0 because the first cell is the one with `autoFocus`; afterwards `onFocus` keeps it
  // right, also when the user taps a cell.
  const [focused, setFocused] = useState(0);
  const inputs = useRef<(TextInput | null)[]>([]);
  const focus = (index: number) => inputs.current[index]?.focus();
  // The empty dependency list is enough, since the handle looks up the input when it is called and
  // not when it is made.
  useImperativeHandle(ref, () => ({focusFirst: () => inputs.current[0]?.focus()}), []);

  // A null from `typeInto`, or a pause, drops the key: the parent isn't told, and the controlled
  // `value` keeps the old digit. Otherwise the parent gets the new cells first, and then the focus
  // moves.
  const type = (index: number, text: string) => {
    const changed = isPausing ? null : typeInto(cells, index, text);
    if (!changed) return;
    onChange(changed);
    focus(nextCell(index, text));
  };
  return (
    <LeftToRight style={getStyle(styles.row)}>
      {cells.map((digit, index) => (
        <TextInput
          key={index}
          ref={input => void (inputs.current[index] = input)}
          value={digit}
          onChangeText={text => type(index, text)}
          onKeyPress={({nativeEvent}) => {
            // An empty cell has no text to change, so Backspace there shows up only as a key
            // press. With 1 and 2 typed and the third cell focused, it moves to the second, where
            // `selectTextOnFocus` selects the 2 for the next Backspace to delete. The first cell
            // has nowhere to go back to.
            if (nativeEvent.key === 'Backspace' && !digit && index) focus(index - 1);
          }}
          onFocus={() => setFocused(index)}
          autoFocus={!index}
          selectTextOnFocus
          maxLength={1}
          allowFontScaling={fontScaling.text}
          keyboardType="number-pad"
          autoComplete={index ? 'off' : 'one-time-code'}
          selectionColor={getColor('qvYellow')}
          underlineColorAndroid="transparent"
          aria-label={`${say('digit')} ${index + 1}`}
          // A browser takes the focus from a disabled field.
          aria-busy={isWaiting}
          style={[
            bareField,
            getStyle(styles.cell),
            index === focused && getStyle(styles.focused),
            isWaiting && getStyle(styles.waiting),
          ]}
        />
      ))}
    </LeftToRight>
  );
}

/**
 * Four cells of 50 take 200 of the 248, which leaves 48 for three gaps of 16.
 */
const styles = styleTable({
  row: {width: 248, flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'center'},
  cell: {
    width: 50,
    height: 58,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'qvMedium',
    backgroundColor: 'default_bg_dark',
    fontSize: 25,
    maxFontSize: 28,
    fontFamily: font(500),
    color: 'dark_white',
    textAlign: 'center',
  },
  focused: {borderColor: 'qvYellow'},
  waiting: {opacity: 0.5},
});
