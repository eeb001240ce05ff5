import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getPath, notSent} from '#/client/requestParts';
import {userTokenExpired} from '#/client/tokens';
import type {FarmingData, FarmingMissionLists} from '#/types/farming';

// Only signed-in users play: for a guest nothing is sent.

const game = () => `/${getPath('farming')}`;

type GameQuery = {action?: 'claim'; referralCode?: string};

export async function farmingRequest({action, referralCode}: GameQuery) {
  const user = await getAuthTokenHeader();
  if (!user.headers) return notSent;
  // It is still due after the attempt to refresh it.
  if (await userTokenExpired()) return {...notSent, problem: 'AUTH_TOKEN_EXPIRED'} as const;
  const code = referralCode ? `?referralCode=${encodeURIComponent(referralCode)}` : '';
  const path = `${game()}/${code}`;
  return action === 'claim' ? api.post<FarmingData>(path, {}, user) : api.get<FarmingData>(path, user);
}

export async function farmingBonus() {
  const user = await getAuthTokenHeader();
  return user.headers ? api.post<Pick<FarmingData, 'info'>>(`${game()}/retrodrop/`, {}, user) : notSent;
}

/** The missions, after the one with the code was completed. */
export async function farmingMissions({code}: {code?: string}) {
  const user = await getAuthTokenHeader();
  if (!user.headers) return notSent;
  const path = `${game()}/missions/`;
  return code
    ? api.post<FarmingMissionLists>(`${path}${encodeURIComponent(code)}/`, {}, user)
    : api.get<FarmingMissionLists>(path, user);
}
