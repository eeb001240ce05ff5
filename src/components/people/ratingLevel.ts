import {AppConstants} from '#/constants/AppConstants';
import type {ThemeKey} from '#/theme/theme';
import type {TextKey} from '#/translations';

type Level = {from: number; filled: number; color: ThemeKey; text: TextKey};

const {R_LOW, R_MED, R_HIGH} = AppConstants.userActivityPoints;
const low = {color: 'qvBlue', text: 'user.rating.low'} as const;

const levels: Level[] = [
  {from: R_HIGH, filled: 3, color: 'qvGreen', text: 'user.rating.high'},
  {from: R_MED, filled: 2, color: 'qvOrange', text: 'user.rating.medium'},
  {from: R_LOW, filled: 1, ...low},
  {from: -Infinity, filled: 0, ...low},
];

/** How active somebody with these points is: the filled bars, their colour and the words for it. */
export const ratingLevel = (rating: number) => levels.find(({from}) => rating >= from)!;
