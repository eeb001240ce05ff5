/*
 * Draws the card and the change it contains, and looks at them as a user would: by visible text,
 * by spoken name and by pressing the button. The cases centre on figures that are zero, missing or
 * not numbers, since these are easily mistaken for one another.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import type {ComponentProps} from 'react';
import {draw} from '#/components/forTests';
import type {CoinItem} from '#/types/coins';
import {CoinCard} from './CoinCard';
import {PriceDynamic} from './PriceDynamic';

/**
 * The euro price is 0 while there is none in pounds, which keeps those two cases apart. The rank
 * of 0 must show as well.
 */
const coin: Partial<CoinItem> = {
  id: 1,
  name: 'Bitcoin',
  symbol: 'BTC',
  rank: 0,
  priceUsd: 1234.5,
  priceEur: 0,
  marketCapUsd: 1_650_000_000_000,
  volume24hUsd: 90_000_000,
  percentChange24h: -3.5,
};

type Props = Partial<ComponentProps<typeof CoinCard>>;
/**
 * The given props come last and so replace the defaults.
 */
const card = (props: Props = {}) => (
  <CoinCard
    item={coin}
    currencyName="USD"
    currencySymbol="$"
    dynamicFilter="percentChange24h"
    onSheet={jest.fn()}
    {...props}
  />
);
test.each<[string, Props, string[]]>([
  ['a coin', {}, ['$ 1,234.5', '3.5%', '$ 1650B', '$ 90M', '0']],
  ['a price of 0', {currencyName: 'EUR', currencySymbol: '€'}, ['€ 0']],
  ['a missing price', {currencyName: 'GBP', currencySymbol: '£'}, ['£']],
  ['a record without names', {item: {id: 2}}, ['-']],
])('%s', (_, props, expected) => {
  draw(card(props));
  // A record without names shows "-" twice, for symbol and name, so a query for a single match
  // would fail.
  for (const text of expected) expect(screen.getAllByText(text)).not.toEqual([]);
});

test('the short card has neither market figures nor actions', () => {
  // `detailed` is on, so it is `short` that removes the button.
  draw(card({short: true, detailed: true}));
  expect(screen.queryByText('Market Cap:')).toBeNull();
  expect(screen.queryByLabelText('Bitcoin: More actions')).toBeNull();
});

test('the button of the card hands over its coin', () => {
  const onSheet = jest.fn();
  draw(card({onSheet}));
  fireEvent.press(screen.getByLabelText('Bitcoin: More actions'));
  expect(onSheet).toHaveBeenCalledWith(coin);
});

// The shown −3.5 has no sign of its own, but the spoken text does, written with a true minus
// instead of a hyphen. A value that is no number reads as 0.
test.each([
  [-3.5, {}, '3.5%', '−3.5%'],
  [0, {}, '0%', '0%'],
  ['none', {}, '0%', '0%'],
  [1_500_000_000, {}, '1.5B%', '+1.5B%'],
  [12.345, {prefix: '$ ', postfix: '', precision: 2}, '$ 12.35', '+$ 12.35'],
  [-2, {valueFormatter: (value: number) => `${value} a day`, postfix: ''}, '-2 a day', '−2 a day'],
])('the change %p reads right, and is spoken with its sign', (value, props, expected, spoken) => {
  draw(<PriceDynamic value={value} {...props} />);
  expect(screen.getByText(expected)).toHaveAccessibleName(spoken);
});
