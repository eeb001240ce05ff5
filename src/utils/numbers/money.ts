import {isRTL} from '#/platform/drawing/layoutDirection';
import {abbreviateNumber} from './abbreviateNumber';
import {isFiatCurrency} from './currencies';
import {formatNumber} from './formatNumber';

// How amounts of money are written, everywhere.

/** Keeps a sign and its amount on one line. */
const BLANK = '\u00A0';
const BILLION = 1_000_000_000;

/** A currency's sign in front of an amount. */
export const money = (sign: string, amount: string) => (sign ? sign + BLANK + amount : amount);

/** The same for prices and balances, whose sign follows in right-to-left layouts. */
export const mirroredMoney = (sign: string, amount: string) =>
  sign && isRTL() ? amount + BLANK + sign : money(sign, amount);

/** An amount or quantity as cards show it: billions are shortened. */
export const amountText = (
  n: number,
  {precision, trillions}: {precision?: number; trillions?: boolean} = {},
) => String(n > BILLION ? abbreviateNumber({num: n, trillions}) : formatNumber({n, precision}));

/** A total in the display currency: whole units of ordinary money, and as many decimals as a crypto-currency needs. */
export function totalText(n: number, currencySymbol: string) {
  const decimals = Number.isInteger(n) ? 0 : 2;
  const isFiat = isFiatCurrency(currencySymbol);
  const precision = Math.abs(n) > 1000 ? decimals : null;
  return String(
    formatNumber({
      n,
      rule5: 4,
      precision: n > 1 && isFiat ? 0 : precision,
      // Of a bitcoin, two digits would hide hundreds of dollars.
      toNearestDecimal: n < 1 && isFiat,
    }),
  );
}

/** The same, with billions shortened. */
export const balanceText = (balance: number, currencySymbol: string) =>
  balance > BILLION ? amountText(balance) : totalText(balance, currencySymbol);

/** The same with its cents. Of a crypto-currency, and below 1, two decimals would show another amount. */
export const balanceWithCents = (balance: number, currencySymbol: string) =>
  String(
    formatNumber({
      n: balance,
      precision: balance >= 1 && isFiatCurrency(currencySymbol) ? 2 : null,
    }),
  );
