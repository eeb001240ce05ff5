/*
 * Tests what the start of the app and its later refresh make of the server's answers, judged by
 * the state of the store. A test usually primes the next answer for a path, sends the request and
 * compares parts of the state with what they were before. One group lets the user's changes
 * overtake a start that is still waiting. The others cover complete, partial, odd and refused
 * answers.
 */
import {alertsCoinsCreateRequestAction, alertsCoinsListRequestAction} from '#/store/slices/alerts';
import {appReducerSetParam, appStartRequestAction, settingsNotifParamsAction} from '#/store/slices/app';
import {coinsInfoSuccessAction, coinsListSuccessAction} from '#/store/slices/coins';
import {dataRefreshRequestAction} from '#/store/slices/common';
import {reactionRequestAction} from '#/store/slices/interactions';
import {
  notifsDelRequestAction,
  notifsNewsSettingsRequestAction,
  notifsUnreadRequestAction,
} from '#/store/slices/notifications';
import {folioCoinsInfoSuccessAction} from '#/store/slices/portfolio';
import {selvarDoBlacklistRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {endOf, withServer} from '../forTests';

const server = withServer();
const state = () => store.getState();
const start = (query = {}) => endOf(appStartRequestAction(query));
/**
 * The cast lets a row carry just the fields a test needs. In a refresh, lastUpdated decides which
 * of two rows is newer.
 */
const coin = (id: number, lastUpdated: number, more = {}) => ({id, lastUpdated, ...more}) as CoinItem;

test('the start fills the whole app before it is told, and the screens hear of all of it at once', async () => {
  const heard: boolean[] = [];
  // Subscribers run on each dispatch, so the list records how often the screens are told and
  // whether the start was still under way.
  const stop = store.subscribe(() => void heard.push(state().app.init_fetching));
  expect(await start({tickerCurrency: 'EUR', pinCoinIds: '1,30', pinCoinCurrency: 'EUR'})).toBe('accepted');
  stop();
  // One entry for the request, one for the parts put together and one for the success. Parts put
  // one by one would add further entries of true.
  expect(heard).toEqual([true, true, false]);
  // The pattern is anchored at the end, so it also fixes the order of the parameters and the plain
  // comma between the ids.
  expect(server.asked('/start/')[0].url).toMatch(/tickerCurrency=EUR&pinCoinCurrency=EUR&pinCoinIds=1,30$/);

  const {app, coins, news, common} = state();
  expect(coins.coins_list_payload.items?.length).toBeGreaterThan(0);
  expect(Object.keys(coins.info_payload)).toEqual(['1', '30']);
  expect(news.sources_payload.web?.length).toBeGreaterThan(0);
  expect(common.user_specs_payload.length).toBeGreaterThan(0);
  expect(app.init_response_data?.rubrics?.length).toBeGreaterThan(0);
  expect(app.init_response_data).not.toHaveProperty('ticker');
  // Dictionaries and policy pages are kept outside the store. The start waits for their writing,
  // so both can be read as soon as it is accepted.
  expect(Object.keys(await utils.getApiDictionary('EN')).length).toBeGreaterThan(0);
  expect(Object.keys((await utils.getSetPolicyPages()) ?? {})).toContain('disclaimer');
});

test('what an answer lacks empties its place, except for the parts with a condition', async () => {
  await start();
  // Kept for the comparisons by identity below: a part with a condition must remain the same
  // object when the answer lacks it.
  const {coins, news, app} = state();
  server.served.next({
    path: '/start/',
    body: {client: {articleReactions: {like: [5, 7], wow: [7]}}, selvar: {active: 1}},
  });
  await start();
  expect(state().coins.coins_list_payload).toEqual({});
  expect(state().common.announcement_payload).toEqual({});
  expect(state().coins.global_payload).toBe(coins.global_payload);
  expect(state().news.ads_payload).toBe(news.ads_payload);
  expect(state().app.notif_params).toBe(app.notif_params);
  // Article 7 stands under both reactions and the later list wins, so it ends as wow, while
  // article 5 stays with like.
  expect(state().interactions.user_reactions).toEqual({5: 'like', 7: 'wow'});
  expect(state().app.selvar_enabled).toBe(true);
  // An empty list is still a value other than null, which is enough for the answer to count as
  // start data. As it says nothing of selvar, that is switched off.
  server.served.next({path: '/start/', body: {languages: []}});
  expect(await start()).toBe('accepted');
  expect(state().app.selvar_enabled).toBe(false);
});

test('a start without rates leaves the last ones: portfolios would be worth nothing', async () => {
  await start();
  const known = () => state().app.init_response_data?.currencies;
  const before = known()!;
  expect(before.length).toBeGreaterThan(2);
  // Rates can be lacking in two ways: no list at all, or a list in which no currency has a price.
  // Both must leave the earlier list.
  for (const currencies of [undefined, before.map(each => ({...each, priceUsd: null}))]) {
    server.served.next({path: '/start/', body: {languages: [], currencies}});
    expect(await start()).toBe('accepted');
    expect(known()).toEqual(before);
  }
  const [dollar, euro] = before;
  server.served.next({path: '/start/', body: {currencies: [dollar, {...euro, priceUsd: null}]}});
  await start();
  // With one price present the new list counts. The euro without a price takes its earlier rate,
  // and the currencies the answer doesn't name are gone, though more than two were known before.
  expect(known()).toEqual([dollar, euro]);
});

// The first row fails by its status, the others by a body that yields no start data. In the last
// one the keys are there, but each value is null.
test.each([
  ['a refusal', {status: 500}, 'refused'],
  ["a hotel's log-in page", {body: '<html>Welcome</html>'}, 'refused'],
  ['a list', {body: []}, 'refused'],
  ['an answer without start data', {body: ''}, 'refused'],
  ['an answer whose start data are all empty', {body: {device: null, currencies: null}}, 'refused'],
])('%s changes nothing', async (_, answer, end) => {
  await start();
  const {app, coins} = state();
  server.served.next({path: '/start/', ...answer});
  expect(await start()).toBe(end);
  expect(state().coins).toBe(coins);
  // The whole app state is compared, so the error flag is the one difference a failed start may
  // leave.
  expect(state().app).toEqual({...app, init_error: true});
});

const like = (articleId: number) =>
  endOf(reactionRequestAction({articleId, reaction_code: 'like', action_type: 'reaction'}));
const block = (author_id: number) => endOf(selvarDoBlacklistRequestAction({author_id, action: 1}));
const levels = {above: 9, below: 0, aboveDx: 0, belowDx: 0, currency: 'USD', quantity: 1} as const;

describe('an answer that was asked for before a change', () => {
  /** What the server knew before: another reaction, another blocked user, and all else as at first. */
  const body = {
    languages: [],
    coinRateAlert: [],
    notificationCenter: {list: {items: []}, unread: true},
    client: {
      articleSettings: {main: true},
      articleReactions: {wow: [7]},
      blacklist: [6],
    },
  };
  // The delay keeps the start open until the change has been answered, so the older knowledge in
  // this body arrives last.
  const late = {path: '/start/', delay: 300, body};
  beforeEach(() => server.signIn());
  afterEach(() => server.signOut());

  // Each row gives a change, a reader for the part it touches and the expected value. Reactions
  // and blocked users are merged: article 5 liked here joins article 7 of the answer, and user 4
  // joins user 6. The other three parts stay as the change left them.
  test.each([
    ['a reaction', () => like(5), () => state().interactions.user_reactions, {5: 'like', 7: 'wow'}],
    ['a blocked user', () => block(4), () => state().user.user_blacklist, [4, 6]],
    [
      'an alert',
      async () => {
        await endOf(alertsCoinsCreateRequestAction({...levels, coin_id: 1}));
        // Asked for after the creation, so the list already holds the new alert when the start
        // answers with an empty one.
        return endOf(alertsCoinsListRequestAction());
      },
      () => state().alerts.coins_list_payload,
      [expect.objectContaining({above: 9})],
    ],
    [
      'the notifications after a deletion',
      async () => {
        await endOf(notifsDelRequestAction({type: 'delete-all'}));
        return endOf(notifsUnreadRequestAction());
      },
      () => state().notifications.notifs_unread_payload,
      false,
    ],
    [
      'a switched-off push',
      () => {
        const chosen = {...state().app.notif_params, main_news: false};
        store.dispatch(settingsNotifParamsAction(chosen));
        return endOf(notifsNewsSettingsRequestAction(chosen));
      },
      () => state().app.notif_params.main_news,
      false,
    ],
  ])('leaves %s in place and brings the rest', async (_, change, part, expected) => {
    server.served.next(late);
    // Not awaited, so that the moment of asking lies before the change.
    const started = start();
    expect(await change()).toBe('accepted');
    expect(await started).toBe('accepted');
    expect(part()).toEqual(expected);
    // One that is asked for afterwards counts again.
    server.served.next({...late, delay: 0});
    await start();
    // The same body now replaces the part, because it was asked for after the change: the
    // reactions are down to article 7 and the blocked users to user 6.
    expect(part()).not.toEqual(expected);
  });

  test('keeps nothing of the user before', async () => {
    await like(5);
    // The second like is held back long enough to be still open when the first user has signed out
    // and the second has signed in.
    server.served.next({path: '/articles/5/', delay: 1000});
    const change = like(5);
    await server.signOut();
    await server.signIn(2);
    server.served.next({...late, delay: 0});
    await start();
    expect(await change).toBe('refused');
    // Article 5 was liked by the first user and must be gone. What remains comes from the answer
    // to the second user's start.
    expect(state().interactions.user_reactions).toEqual({7: 'wow'});
  });
});

test.each([5, 'x', [null]])('%j in place of a list or a record spoils nothing else', async odd => {
  const keys = ['trevanoAlert', 'pinCoins', 'coinRateAlert', 'articleReactions', 'rubrics', 'ticker'];
  const body = Object.fromEntries(keys.map(key => [key, odd]));
  const client = {articleReactions: odd, blacklist: odd, articleSettings: []};
  const {notif_params} = state().app;
  // The same odd value is put in several places at once, next to one valid part, which must still
  // take effect.
  server.served.next({path: '/start/', body: {...body, client, selvar: {active: 1}}});
  expect(await start()).toBe('accepted');
  expect(state().app.selvar_enabled).toBe(true);
  expect(state().app.init_response_data).toMatchObject({articleReactions: [], rubrics: []});
  expect(state().interactions.user_reactions).toEqual({});
  // An empty list in place of the push settings is no record of settings, so the known object
  // stays untouched.
  expect(state().app.notif_params).toBe(notif_params);
});

test('an alert that names no coin takes none of the others along', async () => {
  const alert = {id: 2, coin: {id: 1}};
  // The first alert has no coin to be grouped under. It is left out, and the second one still
  // reaches the list.
  server.served.next({path: '/start/', body: {languages: [], coinRateAlert: [{id: 1}, alert]}});
  expect(await start()).toBe('accepted');
  expect(state().alerts.coins_list_payload).toEqual([alert]);
});

test('a news source without a name can still be listed and searched', async () => {
  const source = {id: 1, langCode: 'en', logo: ''};
  server.served.next({path: '/start/', body: {languages: [], web: [{...source, domain: null}, null]}});
  expect(await start()).toBe('accepted');
  // The null entry is dropped and the null domain becomes an empty string, on which text functions
  // still work.
  expect(state().news.sources_payload.web).toEqual([{...source, domain: ''}]);
});

test('a refresh changes the rows that are older, and adds no coin to a list', async () => {
  store.dispatch(appReducerSetParam({key: 'device_token', value: 'device'}));
  // Against the refresh below, coins 1 and 7 are older, with 5 against 6, while coin 2 is equally
  // old, with 9 against 9.
  const items = [coin(1, 5, {priceEur: 3}), coin(2, 9, {priceUsd: 5}), coin(7, 5)];
  store.dispatch(coinsListSuccessAction({items}));
  store.dispatch(folioCoinsInfoSuccessAction({1: coin(1, 5)}));
  // Emptied first, so that whatever is found here afterwards was brought by the refresh.
  store.dispatch(coinsInfoSuccessAction({}));
  const row = state().coins.coins_list_payload.items?.[1];
  const tickerCoins = [coin(1, 6, {priceUsd: 4}), coin(2, 9), coin(3, 9)];
  server.served.next({
    path: '/refresh-data/',
    body: {tickerCoins, pinCoins: [coin(7, 6, {priceUsd: 2}), coin(8, 1)], farmingEnd: true},
  });
  expect(await endOf(dataRefreshRequestAction({}))).toBe('accepted');

  const {coins, portfolio, app} = state();
  // The newer row is merged into the old one: the price in euros, which the refresh doesn't name,
  // survives beside the new one in dollars.
  expect(coins.coins_list_payload.items?.[0]).toEqual(coin(1, 6, {priceEur: 3, priceUsd: 4}));
  // Equal times don't count as newer, so the row remains the same object and keeps its price of 5.
  expect(coins.coins_list_payload.items?.[1]).toBe(row);
  // A pinned coin may stand further down than what a refresh renews.
  expect(coins.coins_list_payload.items?.[2]).toEqual(coin(7, 6, {priceUsd: 2}));
  // Pinned coins are stored here even when no list shows them, as with coin 8.
  expect(Object.keys(coins.info_payload)).toEqual(['7', '8']);
  // The portfolio held coin 1 alone, so it takes the new row of that coin, and coins 2 and 3 are
  // not added.
  expect(portfolio.info_payload).toEqual({1: tickerCoins[0]});
  expect(app.farming_ended).toBe(true);
});
