import {signOf} from '#/model/currencies';
import type {RequestEnd} from '#/store/core/requestEnds';
import type {AlertLevels} from '#/types/alerts';
import type {CurrencyItem} from '#/types/coins';
import {utils} from '#/utils';

/** An alert of any kind: on a coin, on a figure of the whole market, or on a portfolio's value. */
export type AnyAlert = AlertLevels & {
  id: number;
  active: boolean;
  global?: {id: number; name: string; nameEn: string; unit: string};
};

/** Switches an alert that was drawn so on or off, and tells how that has ended. */
export type SwitchAlert = (alert: AnyAlert) => Promise<RequestEnd>;

const sides = {
  upper: {
    level: 'above',
    change: 'aboveDx',
    levelText: 'alerts.above',
    changeText: 'globalAlerts.list.aboveThan',
  },
  lower: {
    level: 'below',
    change: 'belowDx',
    levelText: 'alerts.below',
    changeText: 'globalAlerts.list.belowThan',
  },
} as const;

/** What a row tells of one side of its alert; null when the alert doesn't watch that side. */
export function sideOf(alert: AnyAlert, side: keyof typeof sides, currencies?: CurrencyItem[]) {
  const {level, change, levelText, changeText} = sides[side];
  const value = alert[change] || alert[level];
  if (!value) return null;
  const amount = String(utils.abbreviateNumber({num: value}));
  const sign = signOf(currencies, alert.currency || 'USD');
  return {
    caption: alert[change] ? changeText : levelText,
    value: alert.global?.unit === 'percent' ? `${amount}%` : utils.money(sign, amount),
  };
}

/** The names under which analytics know what an alert watches. */
export const reportedTargets = ({
  above,
  aboveDx,
  below,
  belowDx,
}: Partial<Record<keyof AlertLevels, unknown>>) => ({
  TargetUp: above ? 'above' : aboveDx ? 'aboveDx' : 'none',
  TargetDown: below ? 'below' : belowDx ? 'belowDx' : 'none',
});
