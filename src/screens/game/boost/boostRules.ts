import {AppConstants} from '#/constants/AppConstants';
import {utils} from '#/utils';

const {R_LOW, R_MED, R_HIGH} = AppConstants.userActivityPoints;

/** The picture of how active the user is. */
export function activityPicture(rating = 0) {
  if (rating >= R_HIGH) return 'farmingActivityMax';
  if (rating >= R_MED) return 'farmingActivityMedium';
  return rating >= R_LOW ? 'farmingActivityLow' : 'farmingActivityEmpty';
}

/** A multiplier as it is shown. */
export const multiplierText = (value = 0) => String(utils.formatNumber({n: value, skipFormatting: true}));
