import type {FarmingData} from '#/types/farming';
import type {GamePage, GameScreen} from './gameProps';

type Game = Partial<FarmingData>;

const penaltyOf = ({info}: Game) => {
  const penalty = info?.boosts?.penalty;
  return penalty && Object.keys(penalty).length ? penalty : null;
};

/** The screen that a page of the menu leads to. */
export const screenOf = (page: GamePage, game: Game): GameScreen =>
  page === 'boost' && penaltyOf(game) ? 'boost_penalty' : page;

/** How the analytics tell what multiplies the points: a penalty as a number, boosts as a text. */
export function reportedBoost(game: Game) {
  const penalty = penaltyOf(game);
  if (penalty) return penalty.value ?? 0;
  const {stick, earlyRegister = 0, activity} = game.info?.boosts ?? {};
  return ((stick?.value ?? 0) + earlyRegister + (activity?.value ?? 0)).toFixed(1);
}

/** The invitation with the user's link wherever one belongs; the code stands in it once. */
export const withReferral = (text: string, {link, code}: {link: string; code: string}) =>
  text.replace(/\[referralLink\]/gi, () => link + code).replace('[referralCode]', () => code);
