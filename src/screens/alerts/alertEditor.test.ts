/*
 * Checks the arithmetic of the alert editor without rendering anything: what a new alert begins
 * with, what a choice of mode, figure or currency does to the four sides, how values travel to the
 * server and back, and when an alert can be saved. The subjects at the top are shared by the
 * tests, and their numbers differ by currency and source, so that a mix-up shows in the result.
 */
import type {GlobalParameter} from '#/types/alerts';
import {
  canSave,
  chooseCurrency,
  chooseMode,
  chooseParameter,
  editedFrom,
  empty,
  newAlert,
  sentAlert,
  type Edited,
  type Subject,
} from './alertEditor';

/**
 * One figure in dollars and one in percent, because only the first is edited in billions: 1500e9
 * is offered as 1500, while 54.3 stays 54.3.
 */
const cap: GlobalParameter = {id: 1, name: 'Market Cap', unit: 'usd', value: 1500e9};
const dominance: GlobalParameter = {id: 2, name: 'Dominance', unit: 'percent', value: 54.3};
/**
 * The order counts: a new alert takes the first parameter, here cap.
 */
const market: Subject = {type: 'global', parameters: [cap, dominance]};
const prices: Record<string, number> = {USD: 200, EUR: 160};
/**
 * A currency without an entry, such as GBP, gives the empty string that marks an unknown price.
 */
const coin: Subject = {type: 'coins', priceIn: currency => prices[currency] ?? ''};
const folio: Subject = {
  type: 'folio',
  // Balance and opening level differ in both currencies, so the result tells which of the two was
  // used.
  balanceIn: currency => (currency === 'USD' ? 1000 : 800),
  levelIn: currency => (currency === 'USD' ? 500 : 400),
};

/**
 * The expected arrays below follow this order: upper and lower level, then upper and lower change.
 */
const sides = ({above, below, aboveDx, belowDx}: Edited) => [above, below, aboveDx, belowDx];

test.each([
  ['a coin', coin, [200, 200, 0, 0]],
  ['a market figure, in billions', market, [1500, 1500, 0, 0]],
  ['a portfolio', folio, [1000, 1000, 0, 0]],
])('a new alert on %s begins at the current value', (_, subject, expected) => {
  expect(sides(newAlert(subject, 'USD'))).toEqual(expected);
});

// In GBP the currency is kept though its level is still empty. BTC measured in BTC falls back to
// USD, and so to the price of 200.
test.each([
  ['that of the market, also before the price is known', coin, 'GBP', 'GBP', ''],
  ['dollars for a coin that would be measured in itself', {...coin, symbol: 'BTC'}, 'BTC', 'USD', 200],
])('the currency of a new alert: %s', (_, subject, market, currency, above) => {
  expect(newAlert(subject, market)).toMatchObject({currency, above, isDx: false});
});

// toBe compares identity: the shared empty object itself has to come back, not a copy.
test('a new alert on the market waits for its figures', () => {
  expect(newAlert({type: 'global', parameters: []}, 'USD')).toBe(empty);
});

test.each([
  ['a coin', coin, 1],
  ['a market figure', market, 0.1],
  ['a portfolio', folio, 1],
])('the mode of %s sets both sides anew', (_, subject, change) => {
  const alert = newAlert(subject, 'USD');
  const changed = chooseMode(subject, alert, true);
  expect(sides(changed)).toEqual([0, 0, change, change]);
  const typed = {...changed, aboveDx: '7'};
  expect(sides(chooseMode(subject, typed, true))).toEqual([0, 0, change, change]);
  expect(sides(chooseMode(subject, typed, false))).toEqual(sides(alert));
});

// In levels, 54.3 takes the place of 1500. In changes, the step goes from 0.1 to 1, because the
// new figure is a percentage.
test('another figure brings its own value and unit', () => {
  const alert = newAlert(market, 'USD');
  expect(chooseParameter(market, alert, dominance)).toMatchObject({
    above: 54.3,
    unit: 'percent',
    global_id: 2,
  });
  const inChanges = chooseMode(market, alert, true);
  expect(sides(chooseParameter(market, inChanges, dominance))).toEqual([0, 0, 1, 1]);
});

// The alert is in changes at first, but a new currency turns it back to levels: 160 each, with
// both changes 0.
test('another currency gives levels in it', () => {
  const alert = chooseMode(coin, newAlert(coin, 'USD'), true);
  expect(sides(chooseCurrency(coin, alert, 'EUR'))).toEqual([160, 160, 0, 0]);
  // A portfolio's start from the level with which the editor was opened.
  expect(sides(chooseCurrency(folio, newAlert(folio, 'USD'), 'EUR'))).toEqual([400, 400, 0, 0]);
});

test('the first key replaces what the editor offers, never what the alert already holds', () => {
  const held = editedFrom({above: 200, currency: 'USD'});
  expect(held.own).toContain('above');
  expect(newAlert(coin, 'USD').own).toEqual([]);
  expect(chooseMode(coin, held, true).own).toEqual([]);
  expect(chooseCurrency(coin, held, 'EUR').own).toEqual([]);
  expect(chooseParameter(market, held, dominance).own).toEqual([]);
});

// Multiplying by a billion must leave no rounding error behind. The way back gives a number even
// where text was typed, hence the conversion in the last check.
test.each([
  ['8.2', 8_200_000_000],
  [0.1, 100_000_000],
  ['1500', 1500e9],
])('%s billion are sent as %d, and come back the same', (typed, expected) => {
  const sent = sentAlert({...newAlert(market, 'USD'), above: typed});
  expect(sent.above).toBe(expected);
  expect(editedFrom({above: expected, global: {id: 1, unit: 'usd'}}).above).toBe(Number(typed));
});

// Seventeen digits are more than a number surely holds, so the text survives only if it is never
// converted. toEqual would also fail if own, unit or isDx were sent along.
test.each([
  ['a coin', coin, 'USD'],
  ['a percentage of the market', {...market, parameters: [dominance]}, null],
])('the values of %s are sent as they stand', (_, subject, currency) => {
  const typed = {...newAlert(subject as Subject, 'USD'), above: '0.12345678901234567', below: ''};
  expect(sentAlert(typed)).toEqual({
    above: '0.12345678901234567',
    below: '',
    aboveDx: 0,
    belowDx: 0,
    currency,
    quantity: 0,
  });
});

test('figures of the server lose no digit and gain none', () => {
  expect(editedFrom({above: 1234567890, global: {id: 1, unit: 'usd'}}).above).toBe(1.23456789);
  expect(editedFrom({belowDx: 5, currency: 'USD'})).toMatchObject({belowDx: 5, isDx: true});
});

// "0.00" is a text that isn't empty, so it must be judged as a number. The last row has a level
// but no global_id, which a market alert needs.
test.each([
  ['nothing typed', coin, empty, false],
  ['only zeros', coin, {...empty, above: '0', below: '0.00'}, false],
  ['one side', coin, {...empty, below: '0.5'}, true],
  ['no figure chosen', market, {...empty, above: 5}, false],
])('whether it can be saved: %s', (_, subject, edited, expected) => {
  expect(canSave(subject, edited as Edited)).toBe(expected);
});
