import {AppConstants} from '#/constants/AppConstants';
import type {TextKey} from '#/translations';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';

type StatRow = {
  field: string;
  label: TextKey;
  /** Missing where the coin has no such figure. */
  value?: string;
  /** Only changes have one. */
  color?: string;
};

const labels: Record<string, TextKey | undefined> = AppConstants.coinInfo2Api;

function statText(field: string, value: unknown) {
  const n = Number(value);
  const isChange = /change/i.test(field);
  const text = utils.formatNumber({n, ...(isChange ? {precision: 2} : {replaceTrailing: true})});
  if (!Number(n) || /^-?0?$/.test(String(text))) return undefined;
  if (isChange) return `${text}%`;
  return /usd$/i.test(field) ? `$${text}` : String(text);
}

/** The coin's figures, in the order of its record. Money is in US dollars whatever the chosen currency. */
export const statRows = (coin: Partial<CoinItem>): StatRow[] =>
  Object.entries(coin).flatMap(([field, value]) => {
    const label = labels[field];
    if (!label) return [];
    const color = /change/i.test(field) ? utils.getColorByValue(Number(value)) : undefined;
    return [{field, label, value: statText(field, value), color}];
  });
