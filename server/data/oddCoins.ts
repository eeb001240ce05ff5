/** Coins by id that have something real markets have, too, and that an app easily trips over. */
export const oddCoins = {
  /** Costs less than a millionth of a dollar. */
  tiny: 21,
  /** Has no picture, no rank, no maximum supply and no description. */
  bare: 22,
  /** No exchange names its price. */
  unlisted: 23,
  /** Has no chart yet. */
  chartless: 24,
  /** Its chart has begun with one point. */
  newborn: 25,
  /** Its price has never moved. */
  still: 26,
};
