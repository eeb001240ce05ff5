import {utils} from '#/utils';

/** Keeps a sign and its amount on one line. */
const BLANK = '\u00A0';
const BILLION = 1_000_000_000;

/** A currency's sign in front of an amount. */
export const money = (sign: string, amount: string) => (sign ? sign + BLANK + amount : amount);

/** The same for balances, whose sign follows in right-to-left layouts. */
export const signedMoney = (sign: string, amount: string) =>
  sign && utils.isRTL() ? amount + BLANK + sign : money(sign, amount);

/** An amount or quantity as cards show it. */
export const amountText = (n: number) =>
  String(n > BILLION ? utils.abbreviateNumber({num: n}) : utils.formatNumber({n}));
