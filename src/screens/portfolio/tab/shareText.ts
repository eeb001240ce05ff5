import {utils} from '#/utils';

/** A coin's share of the balance. */
export const shareText = (percentage: number) =>
  `${utils.formatNumber({n: percentage, rule1: 8, rule2: 2, rule3: 2, rule5: 2, toNearestDecimal: true})}%`;
