/*
 * Serves polls over HTTP: the list, a single poll, and the sending of answers. Reading and
 * answering derive the same person key, the account id or else the device token, so whoever
 * answers is recognised on a later read.
 */
import type {FastifyInstance} from 'fastify';
import type {PollAnswers, PollDetail, PollItem} from '#/types/polls';
import {hostOf, type Call} from '../call';
import {answerPoll, pollDetail, pollItems} from '../data/polls/polls';
import {userOf} from '../tokens';
import type {World} from '../world';

export function pollRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/surveys';
  /** Who takes part: an account, or a device without one. */
  const personIn = (call: Call, deviceToken = '') => String(userOf(world, call) ?? deviceToken);

  app.get(`${root}/`, (call: Call): PollItem[] => pollItems(hostOf(call), call.params.lang));
  app.get(`${root}/:id/`, (call: Call): PollDetail => {
    const {id, lang} = call.params;
    return pollDetail(world, Number(id), lang, personIn(call, call.query.deviceToken));
  });
  app.post(`${root}/:id/`, (call: Call<{answers: PollAnswers; deviceToken?: string}>): PollDetail => {
    const {id, lang} = call.params;
    const person = personIn(call, call.body.deviceToken);
    // Stored before the detail is built, so the response is made from a world that already holds
    // these answers.
    answerPoll(world, Number(id), person, call.body.answers);
    return pollDetail(world, Number(id), lang, person);
  });
  app.post(`${root}/:id/:action/`, () => ({ok: true}));
}
