/*
 * Serves the points game: its state, claiming, the retrodrop bonus and the missions. Every route
 * needs a signed-in user. The routes that change something do so first and then build their reply
 * from the game's state, so the client sees the result without asking again.
 */
import type {FastifyInstance} from 'fastify';
import type {FarmingData, FarmingInfo, FarmingMissionLists} from '#/types/farming';
import {hostOf, signedIn, type Call} from '../call';
import {applyCode, claim, gameData, gameInfo, takeBonus} from '../data/game/game';
import {missionLists, tapMission} from '../data/game/missions';
import type {World} from '../world';

export function gameRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/farming';

  const answer = (call: Call): FarmingData => {
    const userId = signedIn(world, call);
    const {referralCode} = call.query;
    // The code is applied before gameData is read, so the reply already shows its effect. Without
    // a code in the query, successReferralCode stays undefined and JSON leaves it out.
    const successReferralCode = referralCode ? applyCode(world, userId, referralCode) : undefined;
    return {...gameData(world, hostOf(call), userId), successReferralCode};
  };
  app.get(`${root}/`, answer);
  app.post(`${root}/`, (call: Call): FarmingData => {
    claim(world, signedIn(world, call));
    // This goes through the same function as the GET route, so a referral code in the query of a
    // claim is applied too, after the claim.
    return answer(call);
  });
  app.post(`${root}/retrodrop/`, (call: Call): {info: FarmingInfo} => {
    const userId = signedIn(world, call);
    takeBonus(world, hostOf(call), userId);
    return {info: gameInfo(world, hostOf(call), userId)};
  });

  const missions = (call: Call): FarmingMissionLists =>
    missionLists(world, hostOf(call), signedIn(world, call));
  app.get(`${root}/missions/`, missions);
  app.post(`${root}/missions/:code/`, (call: Call): FarmingMissionLists => {
    tapMission(world, signedIn(world, call), call.params.code);
    // The lists are built after the tap, so they contain what it changed.
    return missions(call);
  });
}
