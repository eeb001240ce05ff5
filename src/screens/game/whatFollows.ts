import type {GameScreen} from './gameProps';
import type {View} from './view';

/** What the game looks at after each change. */
export type Moment = Pick<View, 'isShown' | 'screen' | 'sharing'> & {
  /** The app is in the front. */
  isInFront: boolean;
  isSignedIn: boolean;
  isFetching: boolean;
  /** The points of the one-time bonus that waits. */
  bonus: number;
};

export type Step =
  /** The user has left, and with them all that was open or still to come. */
  'forget' | 'sendCode' | 'reportView' | 'beginView' | 'celebrate' | 'offerBonus' | 'leave' | 'endSharing';

/** What must happen, once and in this order, after the game has changed. */
export function whatFollows(before: Moment, now: Moment): Step[] {
  const hasBeenLeft = before.isShown && (!now.isShown || now.screen !== before.screen);
  const hasLeftFront = before.isInFront && !now.isInFront;
  const follows: Record<Step, boolean> = {
    forget: before.isSignedIn && !now.isSignedIn,
    sendCode: before.isFetching && !now.isFetching,
    reportView: hasBeenLeft,
    beginView: now.isShown && !before.isShown,
    celebrate: before.bonus > 0 && !now.bonus && now.isSignedIn,
    offerBonus: before.screen === 'onboarding' && now.screen === 'main' && now.bonus > 0,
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
