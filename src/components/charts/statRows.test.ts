/*
 * Checks which fields of a coin become rows, in what order and with what text.
 */
import {statRows} from './statRows';

jest.mock('#/store/store', () => ({
  store: {
    getState: () => ({
      lang: {locale: 'EN'},
      app: {init_response_data: {languages: [{code: 'en', name: 'English', analyticsName: 'English'}]}},
    }),
  },
}));

test('figures stand in the order of the record, and those that a coin lacks are marked', () => {
  const rows = statRows({
    name: 'Solana',
    percentChange1h: -1.234,
    marketCapUsd: 1234567.89,
    circulatingSupply: 1234.56,
    maxSupply: null,
    percentChange24h: 0,
    percentChange7d: 0.001,
    volume24hUsd: 0.4,
  });
  // `name` has no label and so no row. A change of 0.001 and a volume of 0.4 come out as no more
  // than a zero, which counts as lacking, just like null.
  expect(rows.map(({field, value}) => [field, value])).toEqual([
    ['percentChange1h', '-1.23%'],
    ['marketCapUsd', '$1,234,567'],
    ['circulatingSupply', '1,234'],
    ['maxSupply', undefined],
    ['percentChange24h', undefined],
    ['percentChange7d', undefined],
    ['volume24hUsd', undefined],
  ]);
});
