/*
 * Puts the request kinds of the listed slices through the same life: request, error, request
 * again, success. The kinds are found by scanning a slice's exports for names that end in
 * RequestAction, so a newly exported kind is tested without a change here. Flags are read from the
 * resulting state, and the stem of the one that rises decides which error flag and payload field
 * the later steps look at.
 */
import * as alerts from './alerts';
import * as coins from './coins';
import * as farming from './farming';
import * as interactions from './interactions';
import * as memes from './memes';
import * as notifications from './notifications';
import * as polls from './polls';
import * as portfolio from './portfolio';
import * as selvar from './selvar';

type Reducer = (state: object | undefined, action: {type: string}) => Record<string, unknown>;
type Creator = (...values: unknown[]) => {type: string};

const slices: [Reducer, object][] = [
  [alerts.AlertsReducer, alerts],
  [coins.CoinsReducer, coins],
  [farming.FarmingReducer, farming],
  [interactions.InteractionsReducer, interactions],
  [memes.MemesReducer, memes],
  [notifications.NotificationsReducer, notifications],
  [polls.PollsReducer, polls],
  [portfolio.PortfolioReducer, portfolio],
  [selvar.SelvarReducer, selvar],
] as any;

/**
 * From `selvarDraftCreateRequestAction` comes the name `selvarDraftCreate`, to which the test adds
 * each of the three endings again.
 */
const kinds = slices.flatMap(([reducer, creators]) =>
  Object.keys(creators)
    .filter(name => name.endsWith('RequestAction'))
    .map(name => [name.replace('RequestAction', ''), reducer, creators as Record<string, Creator>] as const),
);

/** The fields with this ending that are true, without the ending. */
const raised = (state: Record<string, unknown>, ending: string) =>
  Object.keys(state).flatMap(field =>
    field.endsWith(ending) && state[field] ? field.slice(0, -ending.length) : [],
  );

test.each(kinds)(
  '%s has its three actions, which move its own flags and fill its own field',
  (name, reducer, creators) => {
    const value = {};
    // `selvarDraftCreate` becomes `SELVAR_DRAFT_CREATE`.
    const kind = name.replace(/[A-Z]/g, '_$&').toUpperCase();
    const [request, success, error] = ['Request', 'Success', 'Error'].map(ending => {
      const action = creators[`${name}${ending}Action`](value, `${kind.toLowerCase()}_payload`);
      expect(action.type).toBe(`${kind}_${ending.toUpperCase()}`);
      return action;
    });

    const asked = reducer(undefined, request);
    const stem = raised(asked, '_fetching');
    expect(stem).toHaveLength(1);
    const failed = reducer(asked, error);
    expect([raised(failed, '_fetching'), raised(failed, '_error')]).toEqual([[], stem]);
    const again = reducer(failed, request);
    expect([raised(again, '_fetching'), raised(again, '_error')]).toEqual([stem, []]);
    const done = reducer(again, success);
    // `stem` is a list of one, which the template string turns into its only item.
    const payload = `${stem}_payload`;
    // A payload must be the very object that was sent, not a copy; where the success carries none,
    // the field has to stay as it was.
    if (payload in done) expect(done[payload]).toBe(payload in success ? value : again[payload]);
    expect([raised(done, '_fetching'), raised(done, '_error')]).toEqual([[], []]);
  },
);
