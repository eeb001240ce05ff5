import type * as phone from './textField';

export const caretOf: typeof phone.caretOf = ({nativeEvent}) => {
  const {selectionEnd, value} = nativeEvent.target as unknown as HTMLInputElement;
  return selectionEnd ?? value.length;
};

export const setCaret: typeof phone.setCaret = (field, at) => {
  const node = field as unknown as HTMLInputElement | null;
  node?.setSelectionRange(at, at);
  // When a change left the value as it was, the old text is written back only now, and that moves the caret.
  queueMicrotask(() => node?.setSelectionRange(at, at));
};

export const selectText: typeof phone.selectText = field =>
  (field as unknown as HTMLInputElement | null)?.select();

/** A field of several lines grows with its text, as it does on phones. */
export const bareField = {
  padding: 0,
  outlineStyle: 'none',
  fieldSizing: 'content',
} as unknown as typeof phone.bareField;

/** The browser gives the focus to whatever the mouse goes down on. */
export const keepsFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as typeof phone.keepsFocus;
