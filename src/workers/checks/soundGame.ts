import type {FarmingData, FarmingInfo, FarmingMissionLists} from '#/types/farming';
import {partOf, recordsOf} from './recordOf';

const numbersOf = (list?: number[]) => (Array.isArray(list) ? list.filter(Number.isFinite) : []);

/** Without the parts that are null: the screens know what stands for a missing one. */
const present = <T extends object>(part: T | null | undefined) =>
  Object.fromEntries(Object.entries(partOf(part)).filter(([, value]) => value !== null)) as T;

/** The figures as the screens can draw them, whatever the server leaves out. */
function infoOf(info: FarmingInfo): FarmingInfo {
  const {referrals, statistics, claim, boosts, retrodrop, ...rest} = present(info);
  const {stick, activity, penalty, ...others} = present(boosts);
  return {
    ...rest,
    referrals: recordsOf(referrals).map(present),
    statistics: present(statistics),
    claim: present(claim),
    boosts: {
      ...others,
      stick: {...present(stick), scale: numbersOf(stick?.scale)},
      activity: present(activity),
      penalty: present(penalty),
    },
    retrodrop: present(retrodrop),
  };
}

/** The state of the game, if the answer holds one. */
export function gameOf({info, ...rest}: Partial<FarmingData>): FarmingData | undefined {
  const figures = partOf(info);
  return Object.keys(figures).length
    ? {...(present(rest) as FarmingData), info: infoOf(figures as FarmingInfo)}
    : undefined;
}

const listOf = (list?: FarmingMissionLists['daily']) =>
  recordsOf(list)
    .filter(({code}) => code)
    .map(present);

export const missionsOf = (lists: Partial<FarmingMissionLists>): FarmingMissionLists => ({
  daily: listOf(lists.daily),
  'one-time': listOf(lists['one-time']),
  selvar: listOf(lists.selvar),
});
