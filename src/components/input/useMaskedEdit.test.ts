import {act, renderHook} from '@testing-library/react-native';
import type {TextInputChangeEvent} from 'react-native';
import {appStartSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {useMaskedEdit} from './useMaskedEdit';

const useLanguage = (analyticsName: string) => {
  const languages = [{code: 'en', name: analyticsName, analyticsName}];
  store.dispatch(appStartSuccessAction({languages, currencies: []}));
};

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
])('in %s, %s typed key by key is %s', (analyticsName, typed, expected) => {
  useLanguage(analyticsName);
  let value = '';
  const field = {current: null};
  const {result, rerender} = renderHook(() => useMaskedEdit({value, isMarked: false, inFull: true, field}));
  for (const key of typed) {
    const event = {nativeEvent: {text: result.current.text + key}} as TextInputChangeEvent;
    act(() => void (value = result.current.readChange(event, true)));
    rerender({});
  }
  expect(value).toBe(expected);
});

test.each([
  ['English', '2,5', '2.5'],
  ['English', '12,75', '12.75'],
  ['English', '1234567.5', '1234567.5'],
  ['German', '1000000', '1000000'],
  ['German', '1234567,25', '1234567.25'],
  ['German', '25000⌫0', '25000'],
])('in %s, %s typed quickly on a phone is %s, whatever is shown in time', (language, typed, expected) => {
  useLanguage(language);
  const keys = [...typed];
  const field = {current: null};
  // Each key's answer reaches the field, or is dropped because the next key has come; drawn meanwhile or not.
  for (let answers = 0; answers < 2 ** (keys.length - 1); answers++)
    for (const isDrawn of [true, false]) {
      let value = '';
      let shown = '';
      const {result, rerender, unmount} = renderHook(() =>
        useMaskedEdit({value, isMarked: false, inFull: true, field}),
      );
      let {readChange} = result.current;
      keys.forEach((key, index) => {
        shown = key === '⌫' ? shown.slice(0, -1) : shown + key;
        const event = {nativeEvent: {text: shown}} as TextInputChangeEvent;
        act(() => void (value = readChange(event, true)));
        rerender({});
        const isInTime = (answers >> index) & 1;
        if (isInTime) shown = result.current.text;
        if (isInTime || isDrawn) ({readChange} = result.current);
      });
      unmount();
      expect([value, answers, isDrawn]).toEqual([expected, answers, isDrawn]);
    }
});
