/*
 * Reads polls and sends votes and card statistics. Each request awaits `getAuthTokenHeader`, and
 * the posts add the description built by `device()`. Reading one poll and voting in it share a
 * path and differ in the method.
 */
import {knownAddress} from '#/client/address';
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getPath} from '#/client/requestParts';
import {getVersion} from '#/platform/device/build';
import {getPlatform} from '#/platform/device/device';
import type {PollAnswers, PollDetail, PollItem} from '#/types/polls';

type Poll = {poll_id: number};

const polls = () => `/${getPath('polls')}`;

/**
 * Asynchronous because of `knownAddress`, so callers must await it before spreading: spreading the
 * promise itself would add no fields and raise no error.
 */
const device = async () => ({
  platform: getPlatform(),
  deviceToken: getDeviceToken(),
  ...(await knownAddress()),
});

export const pollsGet = async () =>
  api.get<PollItem[]>(
    `${polls()}/?appPlatform=${getPlatform()}&appVersion=${getVersion()}`,
    await getAuthTokenHeader(),
  );

export const pollsGetOne = async ({poll_id}: Poll) =>
  api.get<PollDetail>(`${polls()}/${poll_id}/?deviceToken=${getDeviceToken()}`, await getAuthTokenHeader());

/** Tells that the card of a poll was seen or tapped. */
export async function pollsSendStats({poll_id, action = 'click'}: Poll & {action?: 'view' | 'click'}) {
  const user = await getAuthTokenHeader();
  return api.post(`${polls()}/${poll_id}/${action}/`, await device(), user);
}

/** Answers with the results. */
export async function pollsSendAnswers({poll_id, answers}: Poll & {answers: PollAnswers}) {
  const user = await getAuthTokenHeader();
  // The vote is one flat object: the answers and app version lie beside the platform, device token
  // and address fields.
  const vote = {answers, version: getVersion(), ...(await device())};
  return api.post<PollDetail>(`${polls()}/${poll_id}/`, vote, user);
}
