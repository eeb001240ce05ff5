/*
 * Checks which icon, colour and tap follow from a mission's status, its link and its place in the
 * list.
 */
import type {FarmingMission} from '#/types/farming';
import {missionLook} from './missionLook';

/**
 * Only its presence counts for the look.
 */
const link = 'https://example.com/channel/';

// An empty status counts as none, so the link leads to a visit; "paused" is unknown but not empty,
// so its link is ignored.
test.each([
  ['inProgress', link, true, '0', 'purple', undefined],
  ['done', link, false, '2', 'green', 'claim'],
  ['completed', undefined, false, '3', 'gray', undefined],
  [undefined, link, true, '1', 'red', 'visit'],
  ['', link, false, '1', 'red', 'visit'],
  [undefined, undefined, true, '2L', 'green', undefined],
  [undefined, undefined, false, 'X', 'red', undefined],
  ['paused', link, false, 'X', 'red', undefined],
])('a mission that is "%s" with the link %s, first: %s', (status, link, isFirst, icon, color, tap) => {
  const look = missionLook({status: status as FarmingMission['status'], link}, isFirst);
  expect([look.icon, look.color, look.tap]).toEqual([`farmingMisionsState${icon}`, color, tap]);
});
