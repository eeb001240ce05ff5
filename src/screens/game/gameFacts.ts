import type {FarmingData, FarmingInfo} from '#/types/farming';
import type {GamePage, GameScreen} from './gameProps';

type Game = Partial<FarmingData>;

const penaltyOf = ({info}: Game) => {
  const penalty = info?.boosts?.penalty;
  return penalty && Object.keys(penalty).length ? penalty : null;
};

/** The screen that a page of the menu leads to. */
export const screenOf = (page: GamePage, game: Game): GameScreen =>
  page === 'boost' && penaltyOf(game) ? 'boost_penalty' : page;

/** All boosts together. */
export const boostOf = ({stick, earlyRegister = 0, activity}: Partial<FarmingInfo['boosts']>) =>
  (stick?.value ?? 0) + earlyRegister + (activity?.value ?? 0);

/** How the analytics tell what multiplies the points: a penalty as a number, boosts as a text. */
export function reportedBoost(game: Game) {
  const penalty = penaltyOf(game);
  return penalty ? (penalty.value ?? 0) : boostOf(game.info?.boosts ?? {}).toFixed(1);
}

/** The invitation with the user's link wherever one belongs; the code stands in it once. */
export const withReferral = (text: string, {link, code}: {link: string; code: string}) =>
  text.replace(/\[referralLink\]/gi, () => link + code).replace('[referralCode]', () => code);

export type MissionPlace = 'market' | 'news' | 'friends' | 'account';

const places: Partial<Record<string, MissionPlace>> = {
  pin4coin: 'market',
  share10: 'news',
  invite3friends: 'friends',
  invite5friends: 'friends',
  tgProfile: 'account',
  xProfile: 'account',
  inProfile: 'account',
  fullProfile: 'account',
  chosenCoin: 'account',
  specialization: 'account',
};

/** Where a mission is done, if the app knows that. */
export const placeOf = (code: string) => places[code.replace('farming.missions.', '')];
