import {
  Keyboard,
  Platform,
  type ColorValue,
  type TextInput,
  type TextInputChangeEvent,
  type TextInputProps,
  type TextStyle,
  type ViewProps,
} from 'react-native';

/** Where the caret stands after a change. */
export function caretOf({nativeEvent}: TextInputChangeEvent): number {
  const {text, selection} = nativeEvent as {text: string; selection?: {end: number}};
  return selection?.end ?? text.length;
}

export const setCaret = (field: TextInput | null, at: number) => field?.setSelection(at, at);

/** Selects the whole text, which is so long: what is typed next replaces it. */
export const selectText = (field: TextInput | null, length: number) => field?.setSelection(0, length);

/**
 * Whether a field may have the focus without a keyboard, as Android's Back leaves it. Focused again, it would open none: it
 * has to lose the focus first.
 */
export const isKeyboardClosed = () => Platform.OS === 'android' && !Keyboard.isVisible();

/** What makes the platform's field look like a plain text. */
export const bareField: TextStyle = {padding: 0, includeFontPadding: false};

/** For a button beside a field: pressing it leaves the keyboard open. */
export const keepsFocus: ViewProps = {};

/** For a field that lies over its own text, which can have colours: only the caret and what is selected are seen of it. */
export const overText = (_caret?: ColorValue): TextStyle => ({color: 'transparent'});

/** For the text below it: both break their lines alike. */
export const underField: TextStyle = {};

/** For a field in a card that can be pressed: taps into the text are the field's alone. */
export const keepsTaps: TextInputProps = {};

/** The name of a field, or that it holds something wrong. */
export const fieldName = (label: string, fault: string | null): {'aria-label'?: string} => ({
  'aria-label': fault ?? (label || undefined),
});
