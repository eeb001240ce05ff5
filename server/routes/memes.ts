/*
 * Serves pages of memes together with the device's own reactions, and records a like, a dislike or
 * its withdrawal. Reactions belong to a device token and not to an account, so no route here asks
 * for a sign-in.
 */
import type {FastifyInstance} from 'fastify';
import type {MemePage, MemeReaction} from '#/types/memes';
import {hostOf, pageOf, type Call} from '../call';
import {memeReactionsOf, memesIn, reactToMeme} from '../data/memes/memes';
import {Refusal} from '../refusal';
import type {World} from '../world';

/**
 * "reset" is a valid word whose value is undefined, so a lookup alone can't tell it from an
 * unknown word. That is why the route tests for the key with Object.hasOwn.
 */
const reactions: Record<string, MemeReaction | undefined> = {
  like: 'like',
  dislike: 'dislike',
  reset: undefined,
};

export function memeRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/memes';

  app.get(`${root}/`, (call: Call): MemePage => {
    // A page holds 8 memes. The rest of the page's data is passed on, with items renamed to memes.
    const {items, ...page} = pageOf(memesIn(world, hostOf(call), call.params.lang), call.query.page, 8);
    return {...page, memes: items, reactions: memeReactionsOf(world, call.query.deviceToken ?? '')};
  });
  app.post(`${root}/:id/reaction/:reaction/`, ({params, body}: Call<{deviceToken?: string}>) => {
    if (!Object.hasOwn(reactions, params.reaction)) throw new Refusal(400, 'error.reaction');
    reactToMeme(world, body.deviceToken ?? '', Number(params.id), reactions[params.reaction]);
    return {ok: true};
  });
  app.post(`${root}/:id/:action/`, () => ({ok: true}));
}
