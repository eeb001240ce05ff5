import type {FastifyInstance} from 'fastify';
import type {SignInAnswer, UserData} from '#/types/user';
import {users} from '../data/users';
import {Refusal} from '../refusal';
import {issueTokens, readToken} from '../tokens';
import type {World} from '../world';

const APP_LINK = 'quorvin://oauth/';

/** Where a provider's page sends its visitor back to. */
function returnLink(world: World, userData: UserData) {
  const query = new URLSearchParams({...issueTokens(world, userData.id), userData: JSON.stringify(userData)});
  if (!userData.nickname) query.set('shouldSetNickname', '1');
  return `${APP_LINK}?${query}`;
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

export function accountRoutes(app: FastifyInstance, world: World) {
  app.post<{Body: {refreshToken?: string; ip2long?: number}; Reply: SignInAnswer}>(
    '/m-api/v6/:lang/account/refresh-token/',
    ({body}) => {
      const id = readToken(world, body?.refreshToken ?? '', 'refresh');
      const userData = id === null ? undefined : world.data(users).get(id);
      if (!userData) throw new Refusal(401, 'error.unauthorized', 'Please sign in again.');
      return {...issueTokens(world, userData.id), userData};
    },
  );

  app.get<{Reply: Record<'google' | 'apple', string>}>(
    '/m-api/v6/:lang/oauth/authorize-url/',
    ({protocol, host}) => ({
      google: `${protocol}://${host}/provider/google/`,
      apple: `${protocol}://${host}/provider/apple/`,
    }),
  );

  // Plays a provider's sign-in page: whoever is chosen there comes back to the app signed in.
  app.get('/provider/:name/', (_, reply) => {
    const deleted = new URLSearchParams({
      error: 'error.your_account_has_been_deleted',
      message: 'This account is being deleted.',
      daysCount: '12',
    });
    const choices = [
      ...[...world.data(users).values()].map(user => [
        user.nickname || 'Somebody new',
        returnLink(world, user),
      ]),
      ['An account that is being deleted', `${APP_LINK}?${deleted}`],
    ];
    const links = choices.map(([label, link]) => `<p><a href="${escaped(link)}">${escaped(label)}</a></p>`);
    return reply
      .type('text/html; charset=utf-8')
      .send(
        `<!doctype html><meta name="viewport" content="width=device-width"><h1>Sign in as</h1>${links.join('')}`,
      );
  });
}
