import type {GameScreen} from './gameProps';
import type {View} from './view';

/** What the game looks at after each change. */
export type Moment = Pick<View, 'isShown' | 'screen' | 'sharing'> & {
  /** The app is in the front. */
  isInFront: boolean;
  isSignedIn: boolean;
  hasEnded: boolean;
  isFetching: boolean;
  /** The points of the one-time bonus that waits; undefined while no game is known. */
  bonus: number | undefined;
  isClaimingBonus: boolean;
};

export type Step =
  /** The user has left, and with them all that was open or still to come. */
  | 'forget'
  /** Do what the user wished for while the game was busy. */
  | 'keepWishes'
  | 'reportView'
  | 'beginView'
  | 'celebrate'
  | 'offerBonus'
  /** The game is over: only its main screen tells that, and the menu is gone. */
  | 'showEnd'
  | 'leave'
  | 'endSharing';

const isBonusTaken = (before: Moment, now: Moment) =>
  Boolean(before.bonus) && now.bonus === 0 && (before.isClaimingBonus || now.isClaimingBonus);

/** What must happen, once and in this order, after the game has changed. */
export function whatFollows(before: Moment, now: Moment): Step[] {
  const hasBeenLeft = before.isShown && (!now.isShown || now.screen !== before.screen);
  const hasLeftFront = before.isInFront && !now.isInFront;
  const follows: Record<Step, boolean> = {
    forget: before.isSignedIn && !now.isSignedIn,
    keepWishes: before.isFetching && !now.isFetching,
    reportView: hasBeenLeft,
    beginView: now.isShown && !before.isShown,
    celebrate: isBonusTaken(before, now),
    offerBonus: before.screen === 'onboarding' && now.screen === 'main' && Boolean(now.bonus),
    showEnd: now.isShown && now.hasEnded && !before.hasEnded && now.screen !== 'onboarding',
    leave: hasLeftFront && now.isShown && now.sharing === 'no',
    endSharing: now.isInFront && !before.isInFront && now.sharing === 'returning',
  };
  return (Object.keys(follows) as Step[]).filter(step => follows[step]);
}

const tabs: Partial<Record<GameScreen, string>> = {
  main: 'Farming',
  boost: 'Boost',
  boost_penalty: 'Boost',
  missions: 'Missions',
  friends: 'Friends',
};

/** What the analytics call a screen. */
export const reportedTab = (screen: GameScreen) => tabs[screen];
