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

export const isKeyboardClosed: typeof phone.isKeyboardClosed = () => false;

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

export const overText: typeof phone.overText = caret =>
  ({color: 'transparent', caretColor: caret, overflow: 'hidden'}) as ReturnType<typeof phone.overText>;

/** A field lets each paragraph run in the direction of its own script. */
export const underField = {unicodeBidi: 'plaintext'} as typeof phone.underField;

export const keepsTaps = {
  onClick: (event: MouseEvent) => event.stopPropagation(),
} as typeof phone.keepsTaps;

/** Browsers have their own word for it. */
export const fieldName: typeof phone.fieldName = (label, fault) =>
  ({'aria-label': label || undefined, 'aria-invalid': fault !== null}) as ReturnType<typeof phone.fieldName>;
