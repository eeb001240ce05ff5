/*
 * Runs the listed store actions against a test server, first with true answers and then with
 * corrupted ones, and records what breaks. A baseline pass comes first; only then are the two API
 * clients wrapped and the corruption switched on, so sign-in and the starting state rest on real
 * data. During a round, the wrapped clients write the damage they did into the shared trail
 * `what`, and `note` files that trail under each problem found. After an action ends, the store is
 * checked for stuck flags, throwing selectors and damaged folios, then put back. The findings go
 * to a text file.
 */
import {api, selvarAPI} from '#/api/client/clients';
import * as alerts from '#/store/slices/alerts';
import * as app from '#/store/slices/app';
import * as coins from '#/store/slices/coins';
import * as common from '#/store/slices/common';
import * as farming from '#/store/slices/farming';
import * as inter from '#/store/slices/interactions';
import * as memes from '#/store/slices/memes';
import * as news from '#/store/slices/news';
import * as notifs from '#/store/slices/notifications';
import * as picker from '#/store/slices/portfolio';
import * as polls from '#/store/slices/polls';
import * as selvar from '#/store/slices/selvar';
import * as trevano from '#/store/slices/trevano';
import * as user from '#/store/slices/user';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {endOf, withServer} from './forTests';
import {writeFileSync} from 'node:fs';

const server = withServer();
// Must exceed the baseline pass, the SECS budget (100 seconds by default) and the fuzz pass still
// running when that budget ends. Raising SECS far enough means raising this too.
jest.setTimeout(280_000);

const A: any = {alerts, app, coins, common, farming, inter, memes, news, notifs, picker, polls, selvar, trevano, user};
const page = 1;
/**
 * Read at call time, because folios are replaced while the test runs. An empty list gives 1, so
 * the action can still be built.
 */
const folioId = () => (store.getState().app.folio_all[0]?.id ?? 1);
const tx = {uid: 'x', name: '', sale: false, price: 1, quantity: 1, createDate: 1000000, currency: 'USD'};
/**
 * Each entry pairs a label used in the findings with a maker. Makers are functions so that
 * arguments taken from the store, such as the first article id or the folio list, are current
 * whenever the action is run, not fixed when the module loads.
 */
const actions: [string, () => any][] = [
  ['start', () => app.appStartRequestAction({} as any)],
  ['refresh', () => common.dataRefreshRequestAction({tickerCoinIds: '1,2', pinCoinIds: '1'} as any)],
  ['bookmarks', () => app.newsBookmarksListRequestAction()],
  ['anno', () => common.announcementRequestAction()],
  ['neg', () => common.negativeRateRequestAction('')],
  ['alertsGlobal', () => alerts.alertsGlobalListRequestAction({generate: 'true'} as any)],
  ['alertsGetGlobal', () => (alerts.alertsGetGlobalRequestAction as any)({})],
  ['alertsCoins', () => alerts.alertsCoinsListRequestAction()],
  ['coins', () => coins.coinsListRequestAction({page: 1, sort_by: 'name', sort_dir: 'asc', currency: 'USD'} as any)],
  ['coins2', () => coins.coinsListRequestAction({page: 2, sort_by: 'name', sort_dir: 'asc', currency: 'USD'} as any)],
  ['coinsGlobal', () => coins.coinsGlobalRequestAction({currency: 'USD'})],
  ['currencies', () => coins.coinsCurrenciesRequestAction({} as any)],
  ['csearch', () => coins.coinsSearchRequestAction({query: 'bit', currency: 'USD'} as any)],
  ['cinfo', () => coins.coinsInfoRequestAction({ids: [1, 2], currency: 'USD'})],
  ['exch', () => coins.coinsExchangePricesRequestAction({coin_id: 1, currency: 'USD', sortBy: 'name', sortDir: 'asc'} as any)],
  ['chart', () => coins.coinsChartRequestAction({id: 1, type: 'line', interval: 'daily', currency: 'USD'} as any)],
  ['farming', () => farming.farmingRequestAction({} as any)],
  ['farmingRef', () => farming.farmingRequestAction({referralCode: 'abcde'} as any)],
  ['bonus', () => farming.farmingBonusRequestAction()],
  ['missions', () => farming.farmingMissionsRequestAction({} as any)],
  ['comments', () => inter.commentsListRequestAction({article_id: store.getState().news.list_payload[0]?.items?.[0]?.id ?? 1, page: 1} as any)],
  ['comments2', () => inter.commentsListRequestAction({article_id: 1, page: 2} as any)],
  ['addComment', () => inter.addCommentRequestAction({article_id: 5, articleId: 5, text: 'hi', content: 'hi'} as any)],
  ['reaction', () => inter.reactionRequestAction({articleId: 3, reaction_code: '1f44d', action_type: 'reaction_set'} as any)],
  ['creaction', () => inter.commentReactionRequestAction({commentId: 3, reaction_code: '1f44d', action_type: 'reaction_set'} as any)],
  ['profile', () => inter.userProfileRequestAction({clientId: 1})],
  ['ucomments', () => inter.userCommentsRequestAction({clientId: 1, page: 1})],
  ['memes', () => memes.memesRequestAction({page: 1})],
  ['memes2', () => memes.memesRequestAction({page: 2})],
  ['sources', () => news.newsSourcesRequestAction()],
  ['nlist0', () => news.newsListRequestAction({rubric: 0, page: 1})],
  ['nlist2', () => news.newsListRequestAction({rubric: 0, page: 2})],
  ['nlist1', () => news.newsListRequestAction({rubric: 1, page: 1})],
  ['feed', () => news.newsCustomFeedRequestAction({sources_picked: [1, 2], page: 1} as any)],
  ['nsearch', () => news.newsSearchRequestAction({searchQuery: 'bit'} as any)],
  ['single', () => news.newsGetSingleRequestAction({article_id: 3})],
  ['similar', () => news.newsGetSimilarRequestAction({article_id: 3})],
  ['offl', () => news.newsGetOfflineRequestAction({article_ids: [1, 2, 3]} as any)],
  ['latest', () => news.newsLatestRequestAction()],
  ['nall', () => news.newsAllRequestAction()],
  ['bycoin', () => news.newsByCoinRequestAction({coin_id: 1, page: 1} as any)],
  ['ads', () => news.newsGetAdsRequestAction()],
  ['notifs', () => notifs.notifsListRequestAction({page: 1})],
  ['notifs2', () => notifs.notifsListRequestAction({page: 2})],
  ['unread', () => notifs.notifsUnreadRequestAction()],
  ['nsettings', () => notifs.notifsNewsSettingsRequestAction({} as any)],
  ['polls', () => polls.pollsRequestAction()],
  ['poll1', () => polls.pollsGetOneRequestAction({poll_id: 1} as any)],
  ['pickl', () => picker.folioCoinsListRequestAction({page: 1, sort_by: 'marketCap', sort_dir: 'desc', currency: 'USD'} as any)],
  ['picki', () => picker.folioCoinsInfoRequestAction({ids: [1, 2], currency: 'USD'})],
  ['folio', () => trevano.folioRequestAction()],
  ['folioC', () => trevano.folioRequestAction({name: 'N'})],
  ['folioAdd', () => trevano.folioCoinEditRequestAction({folioId: folioId(), coinId: 1, action_type: 'update_transactions', transactionsParams: [tx]})],
  ['falerts', () => trevano.folioAlertsListRequestAction({folioId: folioId()})],
  ['frestore', () => trevano.folioRestoreRequestAction({type: 'new', jsonData: store.getState().app.folio_all} as any)],
  ['fold', () => trevano.folioRestoreRequestAction({type: 'old', jsonData: {}} as any)],
  ['fmigr', () => trevano.folioMigrationRequestAction({type: 'new', isMigration: true, jsonData: store.getState().app.folio_all} as any)],
  ['auth', () => user.authRequestAction({email: 'ada@example.com', password: 'Password1'} as any)],
  ['upd', () => user.userUpdateRequestAction({about: 'x'})],
  ['avatar', () => user.avatarGenRequestAction()],
  ['nick', () => user.oauthNicknameRequestAction({nickname: 'abcdef'})],
  ['blacklist', () => user.getBlacklistRequestAction()],
  ['recov', () => user.recoveryRequestAction({email: 'ada@example.com'})],
  ['reg', () => user.registrationRequestAction({email: 'zz@example.com', password: 'Password1', nickname: 'zz'} as any)],
  ['code', () => user.codeConfirmRequestAction({email: 'a', code: '1', confirmationType: 'confirm-code'})],
  ['pwch', () => user.passwordChangeRequestAction({email: 'a', new_password: 'Password1', recoveryToken: 'x'})],
  ['trust', () => user.userTrustRequestAction({user_id: 3, trust: 1})],
  ['sinit', () => selvar.selvarInitRequestAction(undefined as any)],
  ['sauthors', () => selvar.selvarAuthorsRequestAction({query: 'a', page: 1} as any)],
  ['stags', () => selvar.selvarHashtagsRequestAction({query: 'a', page: 1} as any)],
  ['spl', () => selvar.selvarPostListRequestAction({page: 1})],
  ['spl2', () => selvar.selvarPostListRequestAction({page: 2})],
  ['sps', () => selvar.selvarPostListRequestAction({page: 1, isSearch: true, query: 'e'})],
  ['smy', () => selvar.selvarMyRequestAction({page: 1})],
  ['sbm', () => selvar.selvarBookmarksRequestAction({page: 1})],
  ['sht', () => selvar.selvarHashtagPostsRequestAction({page: 1, hashtag_id: 1})],
  ['stp', () => selvar.selvarTickerPostsRequestAction({page: 1, ticker_id: 1, reducer: 'selvar_coin_payload'} as any)],
  ['ssp', () => selvar.selvarSinglePostRequestAction({post_id: 1})],
  ['sdraft', () => selvar.selvarDraftCreateRequestAction({title: 'a'})],
  ['sup', () => selvar.selvarUserPostsRequestAction({page: 1})],
  ['scom', () => selvar.selvarCommentsRequestAction({post_id: 1, page: 1})],
  ['scomA', () => selvar.selvarCommentActionRequestAction({post_id: 1, action: 1, text: 'x'})],
  ['suc', () => selvar.selvarUserCommentsRequestAction({clientId: 1, page: 1})],
  ['ssubs', () => selvar.selvarSubsRequestAction({type: 'authors', page: 1})],
  ['ssubh', () => selvar.selvarSubsRequestAction({type: 'hashtags', page: 1})],
  ['sps2', () => selvar.selvarPublicSubsRequestAction({userId: 4, type: 'followers', page: 1})],
];

/**
 * One generator state serves all draws, so SEED repeats a run only as far as answers arrive in the
 * same order.
 */
let seed = Number(process.env.SEED ?? 1);
/**
 * A linear congruential step giving a number from 0 up to but not including 1. From seed 1 the
 * state becomes 1103527590, and the first draw is about 0.514.
 */
const rnd = () => ((seed = (seed * 1103515245 + 12345) % 2147483648) / 2147483648);
/**
 * An empty list gives undefined, so callers check for that case first.
 */
const pick = <T,>(l: T[]) => l[Math.floor(rnd() * l.length)];
/**
 * The array is rebuilt on each call, so an object or list put into one answer is never shared with
 * another.
 */
const junk = () => pick<any>([null, 'text', [], {}, 7, true, '', [null], ['x'], {a: 1}, undefined, [[]], -1]);

/**
 * Trail of the damage done in the current round. `mangle` only appends to it, so an action making
 * two requests gets both trails joined, for example `.items.0.id=null.total=7`. The main loop
 * resets it before each action.
 */
let what = '';
/** replace a random node, by weighted depth */
function mangle(data: any): any {
  // Stops at a primitive, at null, or by a 12% chance at an object or array. The root is thus
  // replaced whole in 12% of cases, and a container one level down in 0.88 × 0.12, about 10.6%.
  // With a draw of 0.514 the walk goes deeper.
  if (typeof data !== 'object' || !data || rnd() < 0.12) {
    const j = junk();
    what += `=${JSON.stringify(j)}`;
    return j;
  }
  const keys = Object.keys(data);
  // An empty object or array has no key to follow. Without this exit, `pick` would return
  // undefined and the copy would gain a property named "undefined".
  if (!keys.length) { const j = junk(); what += `=${JSON.stringify(j)}`; return j; }
  const key = pick(keys);
  what += `.${key}`;
  // Copies only the containers on the chosen path, so the original answer stays unchanged while
  // untouched siblings are still shared with it.
  const copy: any = Array.isArray(data) ? [...data] : {...data};
  copy[key] = mangle(data[key]);
  return copy;
}
/**
 * While false, the wrapped clients hand answers through unchanged.
 */
let on = false;
/**
 * Boxed in an object because null and undefined are themselves values to send. A null box means
 * that the answer is mangled at random instead.
 */
let fixed: {v: any} | null = null;
/**
 * Replaces the methods on the client object itself, so code that already holds the client gets the
 * altered answers too. Calling it twice on one client would stack two layers and mangle twice.
 */
function wrap(client: any) {
  for (const m of ['get', 'post', 'put', 'delete']) {
    const real = client[m];
    client[m] = async (...args: any[]) => {
      // The real request is sent even when its answer will be thrown away, so its effects on the
      // server remain and carry over into later rounds.
      const answer = await real(...args);
      // Token renewal and ping answers stay intact during fuzzing, which keeps the damage to the
      // data requests and out of session upkeep.
      if (!on || args[0].includes('refresh-token') || args[0].includes('/ping')) return answer;
      // Status and problem are overwritten as well, so even a refused request looks successful and
      // the bad body reaches the code that handles good answers.
      if (fixed) return {...answer, ok: true, status: 200, problem: null, data: fixed.v};
      return {...answer, ok: true, status: 200, problem: null, data: mangle(answer.data)};
    };
  }
}

const isolated = () => JSON.parse(JSON.stringify(store.getState()));
/**
 * Call this again after each action: `s` is captured when the list is built, so an old list would
 * partly read old state. Each entry runs on its own, so one throw doesn't hide the others, but an
 * entry that bundles several calls stops at its first throw. The `require` calls run inside the
 * entries, so a failure to load is caught in the same way.
 */
const selectors = (): [string, () => any][] => {
  const s = store.getState() as any;
  return [
    ['getUserParams', () => [utils.loggedIn(), utils.getUserId(), utils.getUserAvatar(), utils.isModerator(), utils.userBanned(), utils.isUserBlockedById(3)]],
    ['reactions', () => [utils.getUserNewsReactions(3), utils.getUserCommentReactions(3)]],
    ['specs', () => [utils.getReadableSpecs([1, 2]), utils.filterViableSpecs([1, 2])]],
    ['currencies', () => [utils.getCurrencies(), utils.getRates(utils.getCurrencies()), utils.getCurrencySign('USD')]],
    ['langs', () => utils.getSupportedLangs()],
    ['folios', () => [utils.calcMultipleFolios && (utils as any).calcMultipleFolios(), (utils as any).calcAllFolioCoins?.({}), utils.getFolioCount(), utils.getMainFolioId(), utils.getActiveFolioCoins()]],
    ['legends', () => (utils as any).calcFolioLegends()],
    ['tabs', () => [utils.getOrderedNewsTabs(...([] as never as [any]))]],
    ['appreact', () => [utils.getAppCommentReactions(), utils.getArticleReactions()]],
    ['place', () => [utils.getAds, utils.getPolls, utils.injectAdsAndPolls(s.news.list_payload), utils.injectAdsToMemes(s.memes.memes_payload)]],
    ['bannerpoll', () => utils.getBannerPoll()],
    ['export', () => utils.exportSettings()],
    ['formats', () => utils.formatNumber({n: 5})],
    ['farming', () => [utils.shouldDisplayPromocodeInput(), utils.memesEnabled(), utils.selvarEnabled()]],
    ['startRetry', () => require('../shell/core/startQuery').startQuery(s.app)],
    ['refreshQ', () => require('../shell/core/maintenance/freshData').refreshQuery(s)],
    ['prune', () => require('../shell/core/maintenance/cleanUp').prunedFolioRecords(s.app.folio_all, s.app.folio_active_sort, s.portfolio.info_payload)],
    ['update', () => require('../shell/core/maintenance/updates').neededUpdate(s.app)],
    ['sync', () => { const {transformApiData} = require('../model/apiFolio'); const {holdSame, requiresManualSync} = require('../model/folioSync'); const acc = transformApiData(s.trevano.folio_payload); return [holdSame(s.app.folio_all, acc), requiresManualSync(s.app.folio_all, acc)]; }],
  ];
};

const ada = async () => {
  await server.signIn(1);
};

test('fuzz', async () => {
  const errors = new Map<string, Set<string>>();
  // Groups findings by message and keeps at most three different trails for each. A fourth trail,
  // or a repeated one, is dropped, which keeps the report short when one problem recurs in many
  // rounds.
  const note = (k: string, w: string) => { if (!errors.has(k)) errors.set(k, new Set()); if (errors.get(k)!.size < 3) errors.get(k)!.add(w); };
  // Reads `what` when the error is logged, so the message is tied to the damage of the round then
  // running. Cutting the text to 200 characters lets long messages with the same beginning share
  // one entry.
  jest.spyOn(console, 'error').mockImplementation((...a) => note(`console ${String(a[0]).slice(0, 200)}`, what));
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  store.dispatch({type: 'ONLINE'});
  store.dispatch(app.appReducerSetParam({key: 'device_token', value: 'device'}));
  await ada();
  // baseline
  for (const [name, make] of actions) {
    // Gives up waiting after 8 seconds. The race doesn't cancel the action, which may still finish
    // later.
    const end = await Promise.race([endOf(make()), new Promise(r => setTimeout(() => r('TIMEOUT'), 8000))]);
    // With true answers, any end other than 'accepted' is noted, so problems that exist without
    // corruption can be told apart from those that fuzzing causes.
    if (end !== 'accepted') note(`baseline ${name} ${end}`, '');
  }
  for (const [n, f] of selectors()) try { f(); } catch (e) { note(`BASE selector ${n}: ${e}`, ''); }
  // Signs in again because the baseline actions include authentication, registration and a
  // password change, which can alter the session.
  await ada();
  // Clears what the baseline left in the folio list before requesting one named Base, so that
  // fuzzing starts from a known list.
  store.dispatch(app.folioAllSetAction([]));
  await endOf(trevano.folioRequestAction({name: 'Base'}));
  wrap(api); wrap(selvarAPI);
  on = true;
  // Taken before any corrupted answer can arrive. Each round that gets as far as its checks ends
  // by dispatching these slices again, so this must stay ahead of the loop.
  const good = store.getState();
  const restore = () => store.dispatch({type: 'FUZZ_RESTORE'} as any);
  void restore; void isolated; void A;
  const until = Date.now() + Number(process.env.SECS ?? 100) * 1000;
  let rounds = 0;
  const whole = [null, undefined, 'text', '', [], {}, 7, true, [null], ['x'], {items: null}, {items: 'x'}, {items: [null]}, {items: {}}];
  let w = 0;
  // The clock is read only between passes over the whole action list, so a pass begun just before
  // the deadline still runs to its end.
  while (Date.now() < until) {
    // The first 14 passes replace each answer whole with one value from the list, the same for all
    // actions in that pass. From the fifteenth on, `fixed` is null and the damage is random.
    fixed = w < whole.length ? {v: whole[w]} : null;
    w++;
    for (const [name, make] of actions) {
      rounds++;
      what = fixed ? `whole=${JSON.stringify(fixed.v)}` : '';
      let action;
      // A maker that throws ends its round here, before anything is dispatched, so the checks and
      // the restore are skipped.
      try { action = make(); } catch (e) { note(`make ${name}: ${e}`, what); continue; }
      const before = store.getState();
      let end;
      try { end = await Promise.race([endOf(action), new Promise(r => setTimeout(() => r('TIMEOUT'), 3000))]); } catch (e) { note(`DISPATCH ${name}: ${e}`, what); }
      if (end === 'TIMEOUT') note(`HANGS ${name}`, what);
      const after = store.getState() as any;
      // Looks through all slices, not just the one the action belongs to, since a fetching flag
      // left true anywhere would mean a request that never settled. This also runs after a
      // timeout, so a hang usually shows up under both headings.
      for (const slice of Object.keys(after)) for (const [f, v] of Object.entries(after[slice])) if (f.endsWith('_fetching') && v === true) note(`STILL FETCHING ${slice}.${f} after ${name}`, what);
      for (const [n, f] of selectors()) try { f(); } catch (e) { note(`SELECTOR ${n} after ${name}: ${String(e).slice(0, 140)}`, what); }
      // Compares by reference, so the folio checks run only when the action replaced the list.
      if (after.app.folio_all !== before.app.folio_all) {
        const l = after.app.folio_all;
        if (!Array.isArray(l) || l.some((x: any) => x.id == null || typeof x.folio_coins !== 'object')) note(`FOLIO BROKEN after ${name}`, what);
        // A bad answer must not cost the user folios: going from one folio to none is noted even
        // if the new list is well formed.
        if (l.length < before.app.folio_all.length) note(`FOLIO SHRUNK after ${name}`, what);
      }
      // back to good saved state
      store.dispatch({type: 'PERSIST_RESTORED', slices: Object.fromEntries(Object.entries(good).filter(([k]) => k !== '_persist'))} as any);
    }
  }
  on = false;
  const out = [`rounds ${rounds}`, ...[...errors].map(([k, s]) => `${k}\n      ${[...s].map(x => x.slice(0, 160)).join('\n      ')}`)].join('\n');
  // Findings are written here and do not fail the test, so a passing run still has to be read. The
  // folder must already exist, as `writeFileSync` doesn't create it.
  writeFileSync('/tmp/fuzz9/out.txt', out);
});
