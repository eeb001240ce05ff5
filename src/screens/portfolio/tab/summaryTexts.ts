import {utils} from '#/utils';

const BILLION = 1_000_000_000;

/** A total in the display currency: whole units of ordinary money, and as many decimals as a crypto-currency needs. */
export function totalText(n: number, currencySymbol: string) {
  const decimals = Number.isInteger(n) ? 0 : 2;
  const isFiat = utils.isFiatCurrency(currencySymbol);
  const precision = Math.abs(n) > 1000 ? decimals : null;
  return String(
    utils.formatNumber({
      n,
      rule5: 4,
      precision: n > 1 && isFiat ? 0 : precision,
      // Of a bitcoin, two digits would hide hundreds of dollars.
      toNearestDecimal: n < 1 && isFiat,
    }),
  );
}

export const balanceText = (balance: number, currencySymbol: string) =>
  balance > BILLION ? String(utils.abbreviateNumber({num: balance})) : totalText(balance, currencySymbol);

/** The same with its cents. Of a crypto-currency, and below 1, two decimals would show another amount. */
export const balanceWithCents = (balance: number, currencySymbol: string) =>
  String(
    utils.formatNumber({
      n: balance,
      precision: balance >= 1 && utils.isFiatCurrency(currencySymbol) ? 2 : null,
    }),
  );

/** A coin's share of the balance. */
export const shareText = (percentage: number) =>
  `${utils.formatNumber({n: percentage, rule1: 8, rule2: 2, rule3: 2, rule5: 2, toNearestDecimal: true})}%`;
