import type {ReactNode} from 'react';
import type {StyleProp, TextInputProps, TextStyle, ViewStyle} from 'react-native';
import type {FieldValue} from './shownValue';

export type InputReport = {data: string; field?: string; index?: number};

/** What an owner drives the field with. */
export type QVInputHandle = {autoFocus: () => void; blurInput: () => void; scrollInput: () => void};

type Passed =
  | 'placeholder'
  | 'placeholderTextColor'
  | 'maxLength'
  | 'multiline'
  | 'scrollEnabled'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'onSubmitEditing'
  | 'selectionColor';

export type QVInputProps = Pick<TextInputProps, Passed | 'keyboardType'> & {
  /** The owner holds the value; the field shows it. */
  value?: FieldValue;
  /** Reports typed text as a plain decimal text, and shows the value in the language's number format. */
  masked?: boolean;
  /** Somebody has set the value: it isn't rounded. */
  inFull?: boolean;
  /** Both come back in each report. */
  field?: string;
  index?: number;
  onInput?: (report: InputReport) => void;
  onFocus?: (isFocused: boolean) => void;
  setCursorPosition?: (selection: {start: number; end: number}) => void;
  onInputLayout?: (pageY: number) => void;
  onRef?: (handle: QVInputHandle) => void;
  /** A label above the text. */
  tooltip?: string;
  /** A label below it while it is focused. */
  onFocusTooltip?: string;
  /** Stands before the value, as a currency sign does. */
  addLetter?: string;
  /** Joined to the value while it is focused, as the beginning of a link is. */
  onFocusPrefix?: string;
  secure?: boolean;
  isError?: boolean;
  disabled?: boolean;
  /** Long texts scroll sideways, together with their prefix. */
  scrollable?: boolean;
  autoFocus?: boolean;
  delayedFocus?: boolean;
  changeStyleOnFocus?: boolean;
  /** Marks the value when it equals `defaultValue`. */
  showCurrentValueTooltip?: boolean;
  defaultValue?: FieldValue;
  /** Nobody has typed the value, as today's price: the first key replaces it. */
  isSuggested?: boolean;
  /** Another currency shows the value rounded again. */
  currency?: string;
  rightElement?: ReactNode;
  noShadow?: boolean;
  softShadow?: boolean;
  inputTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};
