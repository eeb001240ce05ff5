/*
 * Feeds text into the masked number hook key by key, as a phone's field would, and compares the
 * value told to the owner after the last key. Each event carries the raw text, and the hook's
 * answer goes back into that text only when it comes in time. The first table has each answer
 * arrive; the second tries late answers too.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {TextInputChangeEvent} from 'react-native';
import {appStartSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {useMaskedEdit} from './useMaskedEdit';

/**
 * Types into a phone's field. What is made of a key reaches it, or is dropped because the next key has come by then; drawn
 * meanwhile or not.
 */
function type(keys: string, isInTime = (_index: number) => true, isDrawn = true) {
  let value = '';
  let shown = '';
  const field = {current: null};
  const {result, rerender, unmount} = renderHook(() =>
    useMaskedEdit({value, isMarked: false, inFull: true, field}),
  );
  let {readChange} = result.current;
  [...keys].forEach((key, index) => {
    shown = key === '⌫' ? shown.slice(0, -1) : shown + key;
    const event = {nativeEvent: {text: shown}} as TextInputChangeEvent;
    act(() => void (value = readChange(event, true)));
    rerender({});
    if (isInTime(index)) shown = result.current.text;
    // A handler that isn't renewed still holds the text of an earlier drawing, as when two keys
    // come between drawings.
    if (isInTime(index) || isDrawn) ({readChange} = result.current);
  });
  unmount();
  return value;
}

const setLanguage = (analyticsName: string) => {
  const languages = [{code: 'en', name: analyticsName, analyticsName}];
  store.dispatch(appStartSuccessAction({languages, currencies: []}));
};

// A lone separator reads as a decimal one until a later one shows that it grouped: '2,500' is
// 2.500, but '2,500.75' is 2500.75. In '0,500.1' a leading zero can't begin a group, so the comma
// stays decimal.
test.each([
  ['English', '2,500.75', '2500.75'],
  ['English', '1,234,567.89', '1234567.89'],
  ['English', '2.500,75', '2500.75'],
  ['English', '2,500', '2.500'],
  ['English', '2,500,', '2.500'],
  ['English', '2,50.', '2.50'],
  ['English', '0,500.1', '0.5001'],
  ['German', '1.234,56', '1234.56'],
  ['German', '1.234.567,89', '1234567.89'],
  ['German', '2,500,1', '2.5001'],
  ['Russian', '1.234,56', '1234.56'],
  ['Russian', '1٫234٫5', '1.2345'],
])('in %s, %s typed key by key is %s', (language, typed, expected) => {
  setLanguage(language);
  expect(type(typed)).toBe(expected);
});

test.each([
  ['English', '2,5', '2.5'],
  ['English', '12,75', '12.75'],
  ['English', '1234567.5', '1234567.5'],
  ['German', '1000000', '1000000'],
  ['German', '1234567,25', '1234567.25'],
  ['German', '25000⌫0', '25000'],
])('in %s, %s typed quickly on a phone is %s, whatever is shown in time', (language, typed, expected) => {
  setLanguage(language);
  // Each bit of `answers` says whether the key at that index is answered in time. '12,75' has 5
  // keys, so 16 patterns; the last key's answer can't change the value.
  for (let answers = 0; answers < 2 ** (typed.length - 1); answers++)
    for (const isDrawn of [true, false]) {
      const value = type(typed, index => Boolean((answers >> index) & 1), isDrawn);
      expect([value, answers, isDrawn]).toEqual([expected, answers, isDrawn]);
    }
});
