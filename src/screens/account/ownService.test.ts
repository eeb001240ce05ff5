/*
 * Checks the rules for the price text and for a service as a whole.
 */
import {isPriceText, priceOf, serviceOf} from './ownService';

// Typing and value are judged apart: "05" can't be typed but is worth 5, and "1.2.3" can be typed
// but is no price.
test.each([
  ['', true, null],
  ['25', true, 25],
  ['05', false, 5],
  ['.5', true, 0.5],
  ['12,5', true, 12.5],
  ['+7', true, 7],
  ['1.2.3', true, null],
  ['.', true, null],
  ['5+5', true, null],
  ['12a', false, null],
  ['1000000000', true, 1_000_000_000],
  ['1000000001', true, null],
])('the price "%s": can be typed %p, is %p', (text, canBeTyped, price) => {
  expect(isPriceText(text)).toBe(canBeTyped);
  expect(priceOf(text)).toBe(price);
});

/**
 * Name and description have exactly the shortest lengths allowed, 3 and 15, so one character less
 * breaks a rule.
 */
const service = {name: 'Aid', price: '10', description: 'Fifteen letters'};

test.each([
  ['a whole one', {}, {...service, price: 10}],
  ['a short name', {name: 'Ai'}, null],
  ['a short description', {description: 'Fourteen signs'}, null],
  ['no price', {price: ''}, null],
  ['an emptied one', {name: '', price: '', description: ''}, {}],
])('%s', (_, changes, saved) => {
  expect(serviceOf({...service, ...changes})).toEqual(saved);
});
