import {useLayoutEffect, useRef, useState, type RefObject} from 'react';
import type {TextInput, TextInputChangeEvent} from 'react-native';
import {caretOf, setCaret} from '#/platform/drawing/textField';
import {utils} from '#/utils';
import {caretAfter, transformInput} from './masking';
import {maskedText, type FieldValue} from './shownValue';

type Masked = {
  value: FieldValue;
  currency?: string;
  /** It is shown as the current value. */
  isMarked: boolean;
  inFull: boolean;
  field: RefObject<TextInput | null>;
};

type Typed = {
  data: string;
  currency?: string;
  /** What stood there when the fraction began. Its separator isn't shown as it was typed. */
  begun?: string;
};

/** The text of a numeric field, and what its owner is told when the text is changed. */
export function useMaskedEdit({value, currency, isMarked, inFull, field}: Masked) {
  const [typed, setTyped] = useState<Typed>();
  const isTyped = typed?.currency === currency && Number(typed?.data) === Number(value);
  const text = maskedText({value, isTyped: isTyped || inFull, isCurrent: isMarked});

  // The new text may be drawn in several steps; the caret is set after each of them.
  const edit = useRef<{typed: string; caret: number} | null>(null);
  useLayoutEffect(() => {
    if (!edit.current) return;
    const separators = utils.getNumberFormatting();
    setCaret(field.current, caretAfter({...edit.current, shown: text}, separators));
  });

  const readChange = (event: TextInputChangeEvent, isNumeric: boolean) => {
    const {text: next} = event.nativeEvent;
    const begun = isTyped ? typed?.begun : undefined;
    const data = isNumeric ? transformInput(next, utils.getNumberFormatting(), text, begun) : next;
    const begins = data.endsWith('.') && next.length > text.length;
    const own = {typed: next, caret: caretOf(event)};
    edit.current = own;
    setTimeout(() => {
      if (edit.current === own) edit.current = null;
    }, 0);
    setTyped({data, currency, begun: begins ? next : data.includes('.') ? begun : undefined});
    return data;
  };
  return {text, readChange};
}
