/*
 * Serves the signed-in user's profile, portrait, settings and relations to others, and requests
 * for somebody's service. Handlers change the records that `accountOf` returns in place, so there
 * is no separate step for saving. `changed` first turns what the app sends into the form that is
 * kept, and `userData` makes the answer from the record afterwards.
 */
import type {FastifyInstance} from 'fastify';
import type {Trust} from '#/types/comments';
import type {ExportedSettings} from '#/types/settings';
import type {BlockedUser, ProfileChanges, UserData} from '#/types/user';
import {hostOf, signedIn, type Call} from '../call';
import {absolute, accountOf, userData} from '../data/people/accounts';
import {blacklistOf, setTrust} from '../data/people/relations';
import {keepPicture} from '../data/uploads';
import {Refusal} from '../refusal';
import {userOf} from '../tokens';
import type {World} from '../world';

const trusts: Record<string, Trust> = {yes: 1, no: 0, reset: -1};

/** How many portraits were drawn anew. */
const portraits = () => ({count: 0});

/** What a change leaves in the record that is kept. */
function changed(world: World, changes: ProfileChanges): Partial<UserData> {
  const {favoriteCoin, image, ...rest} = changes;
  // Fields that were not sent must be left out rather than set to undefined, since `Object.assign`
  // would copy that over the kept value. A favourite coin is kept by its id alone, and null clears
  // it.
  return {
    ...rest,
    // An empty record takes the service away.
    ...(rest.service && {service: 'name' in rest.service ? rest.service : null}),
    ...(image !== undefined && {image: keepPicture(world, image)}),
    ...(favoriteCoin !== undefined && {favoriteCoin: favoriteCoin ? {id: favoriteCoin} : null}),
  };
}

/** The signed-in user's own account; signing in and out stands in `signIn.ts`. */
export function accountRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/account';
  const own = (call: Call) => accountOf(world, signedIn(world, call))!;

  app.put(`${root}/`, (call: Call<ProfileChanges>): {userData: UserData} => {
    const account = own(call);
    Object.assign(account.user, changed(world, call.body));
    return {userData: userData(world, hostOf(call), account)};
  });

  app.post(`${root}/avatar/new/`, (call: Call) => {
    const {user} = own(call);
    // The count goes up across all users, so no address comes twice: if user 2 makes the first
    // call, it ends in 2-1.png, and the next one in 2-2.png. The account itself isn't changed
    // here.
    return {url: `${hostOf(call)}/pictures/avatars/${user.id}-${++world.data(portraits).count}.png`};
  });

  app.put(`${root}/settings/`, (call: Call<{data: ExportedSettings}>) => {
    // Replaces the settings as a whole; nothing of the earlier ones is merged in.
    own(call).settings = call.body.data;
    return {ok: true};
  });

  app.get(`${root}/blacklist/`, (call: Call): BlockedUser[] =>
    blacklistOf(world, userOf(world, call)).flatMap(id => {
      const user = accountOf(world, id)?.user;
      const image = absolute(hostOf(call), user?.image);
      // An id without an account is dropped from the list instead of leaving a gap.
      return user ? [{id, nickname: user.nickname, avatar: image, image}] : [];
    }),
  );

  app.put(`${root}/trust/:id/:word/`, (call: Call) => {
    const trust = trusts[call.params.word];
    const other = accountOf(world, Number(call.params.id));
    // Compared with undefined because the trust for "no" is 0, which a plain truth test would
    // refuse.
    if (trust === undefined || !other) throw new Refusal(404, 'error.not_found');
    setTrust(world, signedIn(world, call), other.user.id, trust);
    return {ok: true};
  });

  // Somebody asks for another user's service.
  app.put(`${root}/service/`, (call: Call<{message: string; client_id: number}>) => {
    signedIn(world, call);
    const other = accountOf(world, Number(call.body.client_id));
    if (!other?.user.service) throw new Refusal(404, 'error.not_found');
    other.user.serviceOrdersCount = (other.user.serviceOrdersCount ?? 0) + 1;
    return {ok: true};
  });
}
