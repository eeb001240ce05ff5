/*
 * Keeps the state of the farming game, its missions and the bonus, each with its own request
 * progress. The game and mission requests serve several purposes through optional fields, and
 * their answers land in the same payload whichever purpose it was. The bonus has no payload, only
 * progress.
 */
import type {ApiResponse} from '#/types/api';
import type {FarmingData, FarmingMissionLists} from '#/types/farming';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

/**
 * Every field may be absent, which makes `{}` a valid value before the first answer; readers have
 * to allow for undefined fields.
 */
type Game = Partial<FarmingData>;
type Missions = Partial<FarmingMissionLists>;

/** Loads the game, claims the points of a finished cycle, or applies the code of a friend. */
export const farmingRequestAction = action('FARMING_REQUEST', 'farming_data')<{
  action?: 'claim';
  referralCode?: string;
  /**
   * A function can't be written as JSON, so an action with a callback doesn't survive being stored
   * and read back.
   */
  callback?: (answer: ApiResponse<FarmingData>) => void;
}>();
export const farmingSuccessAction = action('FARMING_SUCCESS', 'farming_payload')<Game | undefined>();
export const farmingErrorAction = signal('FARMING_ERROR');

export const farmingBonusRequestAction = signal('FARMING_BONUS_REQUEST');
export const farmingBonusSuccessAction = signal('FARMING_BONUS_SUCCESS');
export const farmingBonusErrorAction = signal('FARMING_BONUS_ERROR');

/** Lists the missions, or completes the one with the code. */
export const farmingMissionsRequestAction = action('FARMING_MISSIONS_REQUEST', 'farming_missions_data')<{
  code?: string;
  callback?: () => void;
}>();
export const farmingMissionsSuccessAction = action('FARMING_MISSIONS_SUCCESS', 'farming_missions_payload')<
  Missions | undefined
>();
export const farmingMissionsErrorAction = signal('FARMING_MISSIONS_ERROR');

const initialState = {
  ...idle('farming'),
  farming_payload: {} as Game,
  ...idle('farming_bonus'),
  ...idle('farming_missions'),
  farming_missions_payload: {} as Missions,
};
export type FarmingState = typeof initialState;

const kind = requestKind<FarmingState>();

/**
 * With `missing: {}` a success without a payload stores an empty object, so the payloads never
 * become undefined.
 */
export const FarmingReducer = reducer(initialState, {
  ...kind(farmingSuccessAction, 'farming', {missing: {}}),
  ...kind(farmingBonusSuccessAction, 'farming_bonus'),
  ...kind(farmingMissionsSuccessAction, 'farming_missions', {missing: {}}),
});
