import type {FarmingMission} from '#/types/farming';

type Look = {
  icon: `farmingMisionsState${'0' | '1' | '2' | '2L' | '3' | 'X'}`;
  color: 'red' | 'green' | 'gray' | 'purple';
  /** What a tap on the reward does. */
  tap?: 'claim' | 'visit';
  isLarge?: boolean;
};

const byStatus: Partial<Record<string, Look>> = {
  inProgress: {icon: 'farmingMisionsState0', color: 'purple'},
  done: {icon: 'farmingMisionsState2', color: 'green', tap: 'claim'},
  completed: {icon: 'farmingMisionsState3', color: 'gray'},
};
const toVisit: Look = {icon: 'farmingMisionsState1', color: 'red', tap: 'visit'};
const next: Look = {icon: 'farmingMisionsState2L', color: 'green', isLarge: true};
const waiting: Look = {icon: 'farmingMisionsStateX', color: 'red', isLarge: true};

/** How a mission's reward looks. The first of a list is the next one to do. */
export function missionLook({status, link}: Pick<FarmingMission, 'status' | 'link'>, isFirst: boolean): Look {
  const known = status && byStatus[status];
  if (known) return known;
  if (!status && link) return toVisit;
  return isFirst ? next : waiting;
}
