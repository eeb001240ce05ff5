import type {FastifyInstance, FastifyRequest} from 'fastify';
import {hostOf} from '../call';
import type {Account} from '../data/people/account';
import {accounts, DAYS_TO_RESTORE, userData} from '../data/people/accounts';
import {issueTokens} from '../tokens';
import type {World} from '../world';

const APP_LINK = 'quorvin://oauth/';

export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

const refusals: Record<NonNullable<Account['closed']>, Record<string, string>> = {
  blocked: {error: 'error.client_disabled', message: 'This account is blocked.'},
  deleted: {
    error: 'error.your_account_has_been_deleted',
    message: 'This account is being deleted.',
    daysCount: String(DAYS_TO_RESTORE),
  },
};

/** Hands the chosen link to the window that has opened the page; no other site may read it. */
export const wayBackScript = `<script>
  addEventListener('click', event => {
    const link = event.target.closest('a');
    if (!link || !opener) return;
    event.preventDefault();
    opener.postMessage(link.href, new URLSearchParams(location.search).get('origin') ?? document.referrer);
  });
</script>`;

export function providerRoutes(app: FastifyInstance, world: World) {
  app.get('/m-api/v6/:lang/oauth/authorize-url/', (request): Record<'google' | 'apple', string> => {
    // A browser names the page that asks; its window gets the way back as a message.
    const {origin} = request.headers;
    const asker = origin ? `?${new URLSearchParams({origin})}` : '';
    return {
      google: `${hostOf(request)}/provider/google/${asker}`,
      apple: `${hostOf(request)}/provider/apple/${asker}`,
    };
  });

  /** Where a provider's page sends its visitor back to. */
  const returnLink = (request: FastifyRequest, account: Account) => {
    if (account.closed) return `${APP_LINK}?${new URLSearchParams(refusals[account.closed])}`;
    const record = userData(world, hostOf(request), account);
    const query = new URLSearchParams({
      ...issueTokens(world, record.id),
      userData: JSON.stringify(record),
    });
    if (!record.nickname) query.set('shouldSetNickname', '1');
    return `${APP_LINK}?${query}`;
  };

  // Plays a provider's sign-in page: whoever is chosen there comes back to the app signed in, or refused.
  app.get<{Querystring: {origin?: string}}>('/provider/:name/', (request, reply) => {
    const people = [...world.data(accounts).values()].filter(({password}) => password);
    const links = people.map(account => {
      const label = account.user.nickname || 'Somebody new';
      return `<p><a href="${escaped(returnLink(request, account))}">${escaped(label)}</a></p>`;
    });
    return reply
      .type('text/html; charset=utf-8')
      .send(
        `<!doctype html><meta name="viewport" content="width=device-width"><h1>Sign in as</h1>${links.join('')}${
          request.query.origin ? wayBackScript : ''
        }`,
      );
  });
}
