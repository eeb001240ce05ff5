import {useLayoutEffect, useRef, useState, type RefObject} from 'react';
import type {TextInput, TextInputChangeEvent} from 'react-native';
import {caretOf, setCaret} from '#/platform/drawing/textField';
import {utils} from '#/utils';
import {caretAfter, sameChange, transformInput} from './masking';
import {maskedText, type FieldValue} from './shownValue';

type Masked = {
  value: FieldValue;
  currency?: string;
  /** It is shown as the current value. */
  isMarked: boolean;
  inFull: boolean;
  field: RefObject<TextInput | null>;
};

/** What a key has changed. */
type Change = {
  /** The text that came from the field. */
  typed: string;
  /** What was shown before it, and what is shown for it. */
  before: string;
  shown: string;
  /** What stood there when the fraction began. Its separator isn't shown as it was typed. */
  begun?: string;
  at: number;
};

/** By then the field surely shows what was made of a key, in milliseconds. */
const LATEST = 1000;

/** The text of a numeric field, and what its owner is told when the text is changed. */
export function useMaskedEdit({value, currency, isMarked, inFull, field}: Masked) {
  const [typed, setTyped] = useState<{data: string; currency?: string}>();
  const isTyped = typed?.currency === currency && Number(typed?.data) === Number(value);
  const text = maskedText({value, isTyped: isTyped || inFull, isCurrent: isMarked});

  // The new text may be drawn in several steps; the caret is set after each of them.
  const edit = useRef<{typed: string; caret: number} | null>(null);
  useLayoutEffect(() => {
    if (!edit.current) return;
    const separators = utils.getNumberFormatting();
    setCaret(field.current, caretAfter({...edit.current, shown: text}, separators));
  });

  const last = useRef<Change>(null);
  const readChange = (event: TextInputChangeEvent, isNumeric: boolean) => {
    const {text: sent} = event.nativeEvent;
    const key = last.current;
    // Another value may have taken its place.
    const isFresh = key && Date.now() - key.at < LATEST && [key.before, key.shown].includes(text);
    const caret = caretOf(event);
    const late = isNumeric && isFresh && caret === sent.length ? sameChange(sent, key) : null;
    const next = late ?? sent;
    const before = late === null ? text : key!.shown;
    const begun = late !== null || isTyped ? key?.begun : undefined;
    const data = isNumeric ? transformInput(next, utils.getNumberFormatting(), before, begun) : next;
    const begins = data.endsWith('.') && next.length > before.length;
    last.current = {
      typed: sent,
      before: text,
      shown: maskedText({value: data, isTyped: true, isCurrent: false}),
      begun: begins ? next : data.includes('.') ? begun : undefined,
      at: Date.now(),
    };
    const own = {typed: next, caret: caret + next.length - sent.length};
    edit.current = own;
    setTimeout(() => {
      if (edit.current === own) edit.current = null;
    }, 0);
    setTyped({data, currency});
    return data;
  };
  return {text, readChange};
}
