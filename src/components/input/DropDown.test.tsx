/*
 * Goes through a whole pick, from the field to an option in the sheet, and checks the report that
 * onChangeItem receives. The cases differ in the option that is pressed and in whether the field
 * is a sort picker.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {draw} from '../forTests';
import {DropDown} from './DropDown';
import type {SortOrder} from './dropDownTypes';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const options = (order: SortOrder) => [
  {label: 'All', value: 0, order},
  {label: 'Price', value: 1, order},
];

test.each([
  [
    'the selected option of a sort picker turns the order round',
    'Price',
    true,
    {data: options('asc')[1], field: ''},
  ],
  ['another one is picked', 'All', true, {data: options('asc')[0], field: 'sort', index: 3}],
  [
    'without an order the selected one is picked again',
    'Price',
    false,
    {data: options('asc')[1], field: 'sort', index: 3},
  ],
])('%s', (_, label, ascDesc, report) => {
  const onChangeItem = jest.fn();
  // Selects 'Price', whose value is 1. The current order is 'desc' while the options carry 'asc',
  // so a report of the option itself asks for the other order.
  const currentSettings = {sort_by: 1, order: 'desc'} as const;
  draw(
    <DropDown
      items={options('asc')}
      placeholder="Now"
      field="sort"
      index={3}
      {...{ascDesc, currentSettings, onChangeItem}}
    />,
  );
  // The sheet draws no options until the field, found by its placeholder, has been pressed.
  fireEvent.press(screen.getByText('Now'));
  fireEvent.press(screen.getByText(label));
  expect(onChangeItem).toHaveBeenCalledWith(report);
});
