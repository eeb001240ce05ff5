import {act, renderHook} from '@testing-library/react-native';
import type {TextInputChangeEvent} from 'react-native';
import {appStartSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {useMaskedEdit} from './useMaskedEdit';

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
  const languages = [{code: 'en', name: analyticsName, analyticsName}];
  store.dispatch(appStartSuccessAction({languages, currencies: []}));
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
