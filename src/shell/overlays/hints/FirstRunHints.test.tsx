/*
 * Checks the difference between hints withdrawn by a request of `null`, which stay unseen, and
 * hints closed with the button, which are recorded in the store.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {reportDimensionAction} from '#/store/slices/tooltips';
import {store} from '#/store/store';
import {FirstRunHints} from './FirstRunHints';

const hint = /^Press the link to change/;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('hints that are taken back come again, and those that were closed are seen', () => {
  // Without a measured target the hint would not be drawn at all.
  const dimensions = {x: 0, y: 0, width: 50, height: 20, pageX: 300, pageY: 300};
  store.dispatch(reportDimensionAction({tooltip: 'LangChangeTooltip', dimensions}));
  // Replaced by the answer function that the component hands over through `onReady`.
  let show = (_asked: {value: 'LangChangeTooltip'[] | null}) => {};
  draw(<FirstRunHints onReady={answer => void (show = answer)} />);
  const ask = (value: 'LangChangeTooltip'[] | null) => act(() => show({value}));

  ask(['LangChangeTooltip']);
  screen.getByText(hint);
  ask(null);
  // Gives the closing layer time to go before the text is looked for.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText(hint)).toBeNull();
  ask(['LangChangeTooltip']);
  expect(store.getState().app.seen_tooltips).toEqual([]);
  fireEvent.press(screen.getByRole('button', {name: 'Ok'}));
  expect(store.getState().app.seen_tooltips).toEqual(['LangChangeTooltip']);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText(hint)).toBeNull();
});
