/*
 * Serves alerts on coins, on global figures and on portfolios. What differs between the three
 * stands in the table `sides`, keyed by path, and one loop makes the same routes for adding,
 * editing, switching and removing from each entry. The lists have handlers of their own, as each
 * kind is answered in another form. Those handlers let due alerts report before they read the
 * list, and changes are given the watched value of the moment.
 */
import type {FastifyInstance} from 'fastify';
import type {AlertLevels, CoinAlert, GlobalAlert, GlobalParameter} from '#/types/alerts';
import type {FolioAlert} from '#/types/init';
import {hostOf, signedIn, type Call} from '../call';
import {
  addAlert,
  addDefaults,
  alertsOf,
  editAlert,
  findAlert,
  removeAlert,
  switchAlert,
  type AlertKind,
} from '../data/alerts/alerts';
import {coinValue, folioValue, globalParameters, globalValue, parameterIds} from '../data/alerts/figures';
import {coinAlert, folioAlert, globalAlert} from '../data/alerts/records';
import {makeCoins} from '../data/market';
import {entriesOf} from '../data/notifications/center';
import {accountReports} from '../data/notifications/reports';
import {folioOf} from '../data/portfolios/portfolios';
import {Refusal} from '../refusal';
import type {World} from '../world';

type Body = Partial<AlertLevels> & {coinId?: number; globalId?: number};
/** Where the alerts of a call belong, and what one of them watches now. */
type Side = {
  kind: AlertKind;
  /**
   * The key under which the alerts are kept: the path's own text for coins and globals, the
   * portfolio's id for folios.
   */
  owner: (call: Call) => string | number;
  /** The watched thing that a new alert names; 0 when it doesn't exist. */
  target: (call: Call<Body>) => number;
  valueNow: (call: Call, targetId: number, currency?: string) => number;
};

export function alertRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/alerts';
  const now = () => world.seconds();

  const sides: Record<string, Side> = {
    [`${root}/coins/:owner/`]: {
      kind: 'coins',
      owner: ({params}) => params.owner,
      // A coin's id is its place in the list plus one, so id 3 is looked up at index 2. A missing
      // or unknown id finds nothing and gives 0.
      target: ({body}) => (world.data(makeCoins)[Number(body.coinId) - 1] ? Number(body.coinId) : 0),
      valueNow: (_, coinId, currency = 'USD') => coinValue(world, coinId, currency)(now()),
    },
    [`${root}/globals/:owner/`]: {
      kind: 'globals',
      owner: ({params}) => params.owner,
      target: ({body}) => (parameterIds.includes(Number(body.globalId)) ? Number(body.globalId) : 0),
      // Takes no currency, unlike the other two: these figures are read by their id alone.
      valueNow: (_, id) => globalValue(world, id)(now()),
    },
    [`${root}/trevano/:owner/`]: {
      kind: 'folios',
      // Looks the portfolio up for the signed-in user, so the owner in the path is not used as a
      // key unchecked.
      owner: call => folioOf(world, signedIn(world, call), Number(call.params.owner)).id,
      // A portfolio's alert watches the portfolio it belongs to, so the path names both owner and
      // target.
      target: ({params}) => Number(params.owner),
      valueNow: (call, id, currency = 'USD') =>
        folioValue(world, folioOf(world, signedIn(world, call), id), currency)(now()),
    },
  };

  app.get(`${root}/globals/parameters/`, ({params}: Call): GlobalParameter[] =>
    globalParameters(world, params.lang),
  );

  app.get(`${root}/coins/:owner/`, (call: Call): CoinAlert[] => {
    // Alerts that have just reported are switched off in this very answer.
    entriesOf(world, call.params.owner);
    return alertsOf(world, 'coins', call.params.owner).map(alert => coinAlert(world, hostOf(call), alert));
  });
  app.get(`${root}/globals/:owner/`, ({params, query}: Call): GlobalAlert[] => {
    // Defaults are added before the reports are made and the list is read, so this answer already
    // holds them.
    if (query.generate === 'true') addDefaults(world, params.owner, id => globalValue(world, id)(now()));
    entriesOf(world, params.owner);
    return alertsOf(world, 'globals', params.owner).map(alert => globalAlert(alert, params.lang));
  });
  app.get(`${root}/trevano/:owner/`, (call: Call): FolioAlert[] => {
    // Reports first, as with the coins, so that the list shows the state after them.
    accountReports(world, signedIn(world, call));
    return alertsOf(world, 'folios', sides[`${root}/trevano/:owner/`].owner(call)).map(folioAlert);
  });

  for (const [path, {kind, owner, target, valueNow}] of Object.entries(sides)) {
    const alertIn = (call: Call) => findAlert(world, kind, owner(call), Number(call.params.id));

    app.post(path, (call: Call<Body>) => {
      const targetId = target(call);
      if (!targetId) throw new Refusal(404, 'error.not_found');
      const value = valueNow(call, targetId, call.body.currency);
      return folioAlert(addAlert(world, kind, owner(call), targetId, call.body, value));
    });
    app.put(`${path}:id/`, (call: Call<Body>) => {
      const alert = alertIn(call);
      // Only a global alert can move to another target; a missing or unknown id gives 0 and keeps
      // the old one. This has to come before `valueNow` below, which must read the new target's
      // value.
      alert.targetId = kind === 'globals' ? target(call) || alert.targetId : alert.targetId;
      editAlert(world, alert, call.body, valueNow(call, alert.targetId, call.body.currency));
      return {ok: true};
    });
    for (const [action, active] of [
      ['enable', true],
      ['disable', false],
    ] as const) {
      app.put(`${path}:id/${action}/`, (call: Call) => {
        const alert = alertIn(call);
        // These calls bring no levels or currency, so the value is taken in the currency kept with
        // the alert.
        switchAlert(world, alert, active, valueNow(call, alert.targetId, alert.currency));
        return {ok: true};
      });
    }
    app.delete(`${path}:id/`, (call: Call) => {
      removeAlert(world, kind, owner(call), Number(call.params.id));
      return {ok: true};
    });
  }
}
