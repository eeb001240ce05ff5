/*
 * Drives usePad through a real PinPad, pressing digits as a user would and reading the outcome
 * from onSuccess, the buttons and the store. Each row prepares the secure store with one of the
 * helpers, then names the digits and the result expected. The lock is switched on beforehand for
 * the rows that enter a passcode and off for those that choose one, so isOn also shows whether the
 * pad changed it.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {secureStore} from '#/platform/storage/secureStore';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {PinPad} from './PinPad';
import {switchLock} from './switchLock';
import {usePad} from './usePad';

const onSuccess = jest.fn();

/**
 * isOpen stays fixed for a whole row: false plays a pad that was left before the store answered.
 */
function TestPad({isSetup, isOpen}: {isSetup: boolean; isOpen: boolean}) {
  const {pad, ...keys} = usePad({isSetup, isDisable: false, isOpen: () => isOpen, onSuccess});
  return <PinPad {...keys} disabled={pad.error} biometricsIcon={null} />;
}

const fail = () => Promise.reject(new Error('The store is locked'));
const hold = (pin: string) => () => utils.writeSecret('security_pin', pin);
const lose = () => void jest.spyOn(secureStore, 'getItem').mockResolvedValueOnce(null);
/**
 * The failure is used up by one call, so later operations of the row reach the store again.
 */
const cannot = (operation: 'getItem' | 'setItem') => () =>
  void jest.spyOn(secureStore, operation).mockImplementationOnce(fail);

afterEach(() => jest.restoreAllMocks());

type Result = {opens: boolean; isOn: boolean; isSetup?: boolean; isLeft?: boolean};

test.each<[string, string, () => Promise<void> | void, Result]>([
  ['the right passcode', '1234', hold('1234'), {opens: true, isOn: true}],
  ['a wrong one', '1234', hold('4321'), {opens: false, isOn: true}],
  ['any digits, when there is no passcode', '1234', lose, {opens: true, isOn: false}],
  ['any digits, when it is damaged', '1234', hold(''), {opens: false, isOn: true}],
  ['a store that can’t be read', '1234', cannot('getItem'), {opens: false, isOn: true}],
  ['the right one, after the pad was left', '1234', hold('1234'), {opens: false, isOn: true, isLeft: true}],
  ['a new passcode', '12341234', hold(''), {opens: true, isOn: true, isSetup: true}],
  ['a new one that can’t be kept', '12341234', cannot('setItem'), {opens: false, isOn: false, isSetup: true}],
])('%s', async (_, digits, given, {opens, isOn, isSetup = false, isLeft = false}) => {
  onSuccess.mockClear();
  // A setup starts from an open lock; the row whose write fails must therefore end with it still
  // off.
  switchLock(!isSetup);
  await given();
  draw(<TestPad isSetup={isSetup} isOpen={!isLeft} />);
  // The presses follow each other without waiting, which is why usePad must count from its ref and
  // not from the drawn state.
  for (const digit of digits) fireEvent.press(screen.getByRole('button', {name: digit}));
  // Long enough for the store to answer, far shorter than the 2500 ms an error rests, so a refused
  // pad is still disabled below.
  await act(() => utils.asyncDelay(10));
  expect(onSuccess).toHaveBeenCalledTimes(opens ? 1 : 0);
  // A pad that was left gets cleared instead of refused, so its keys stay enabled.
  const rests = !opens && !isLeft;
  expect(Boolean(screen.queryByRole('button', {name: '1', disabled: true}))).toBe(rests);
  expect(store.getState().pro.security_params.pin_enabled).toBe(isOn);
});
