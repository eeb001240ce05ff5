/*
 * Plays 300 histories in which two phones choose, start and upload in mixed order, and checks that
 * both end with what was chosen last. The reducer, settingsReceived and sendSettings are the real
 * ones; the account is a plain object behind two mocked calls. Each decision is drawn by spread
 * from the number of the history and a running step.
 */
import type {Action} from 'redux';
import {runSaga} from 'redux-saga';
import {hasUnsentSettings, knownAtSignIn} from '#/store/session/accountSettings';
import * as app from '#/store/slices/app';
import {initialAppState, type AppState} from '#/store/slices/appState';
import {spread} from '../../../server/data/chance';
import {sendSettings, settingsReceived} from './syncSettings';

/** What the account holds, and how the next upload to it ends. */
const mockAccount = {record: {} as any, save: async (_record: object) => ({ok: true})};
jest.mock('#/api/start', () => ({
  appStart: async () => ({ok: true, data: {client: {}, settings: mockAccount.record}}),
}));
// Looks save up at the time of the call, because each upload puts its own function there.
jest.mock('#/api/account', () => ({userSettings: (record: object) => mockAccount.save(record)}));

/**
 * A choice has two states: change makes the action that flips it, judged by the phone's present
 * state, and isOn reads it.
 */
type Choice = {isOn: (state: AppState) => boolean; change: (state: AppState) => Action};
const pin = (id: number): Choice => ({
  isOn: ({pinned_coins}) => pinned_coins.includes(id),
  change: () => app.coinsPinCoinAction({id}),
});
/** The first half is made on one phone, the others on the other. */
const choices: Choice[] = [
  pin(1),
  pin(2),
  {
    isOn: ({chart_settings}) => chart_settings.collapsed,
    change: ({chart_settings: {collapsed}}) => app.coinsChartSettingsAction({collapsed: !collapsed}),
  },
  pin(3),
  pin(4),
  {
    isOn: ({exchanges_settings}) => exchanges_settings.order === 'desc',
    change: ({exchanges_settings: {order}}) =>
      app.coinsExchangesSettingsAction({order: order === 'desc' ? 'asc' : 'desc'}),
  },
];

/** Two phones of a user change his choices, and some uploads are refused. Tells what he has chosen, and what is there at last. */
async function chooseOnTwoPhones(history: number) {
  let step = 0;
  const oneOf = <T>(list: readonly T[]) => list[spread(history, ++step, list.length)];
  const begin = initialAppState();
  const phones: AppState[] = [0, 1].map(() => ({...begin, ...knownAtSignIn(begin)}));
  mockAccount.record = {};
  const chosen = choices.map(({isOn}) => isOn(begin));

  const dispatch = (phone: number, action: Action) => {
    phones[phone] = app.AppReducer(phones[phone], action as never);
  };
  function choose(phone: number) {
    // With six choices, half is 3: phone 0 draws from 0 to 2, phone 1 from 3 to 5. No choice
    // belongs to both, so it is clear which was the last. The pins of both still meet in one list.
    const half = choices.length / 2;
    const at = phone * half + spread(history, ++step, half);
    dispatch(phone, choices[at].change(phones[phone]));
    chosen[at] = !chosen[at];
  }
  const start = (phone: number) => dispatch(phone, settingsReceived(phones[phone], mockAccount.record));
  async function upload(phone: number, end: 'accepted' | 'refused', deeds = 2) {
    // With two deeds a choice may fall before and after the account stores the record; with none,
    // the upload runs undisturbed.
    const maybeChoose = (upTo: number) => deeds >= upTo && oneOf([true, false]) && choose(phone);
    mockAccount.save = async record => {
      // The record was put together before this call, so a choice made now isn't in it and must
      // remain to be sent.
      maybeChoose(1);
      // The copy keeps the account apart from the objects in the phone's state.
      if (end !== 'refused') mockAccount.record = JSON.parse(JSON.stringify(record));
      maybeChoose(2);
      return {ok: end === 'accepted'};
    };
    // The saga sees one phone as its whole store. getState reads the array anew each time, since
    // dispatch replaces the state there.
    const task = runSaga(
      {
        dispatch: (action: Action) => dispatch(phone, action),
        getState: () => ({app: phones[phone]}),
        onError() {},
      },
      sendSettings,
    );
    await task.toPromise().catch(() => {});
  }

  for (let deeds = 0; deeds < 12; deeds++) {
    const phone = oneOf([0, 1]);
    const deed = oneOf(['choose', 'start', 'accepted', 'refused'] as const);
    if (deed === 'choose') choose(phone);
    else if (deed === 'start') start(phone);
    else await upload(phone, deed);
  }
  // What a phone takes for known to the account, it doesn't send.
  for (const phone of [0, 1]) if (hasUnsentSettings(phones[phone])) await upload(phone, 'accepted', 0);
  // Phone 0 has uploaded before phone 1 and may not know its choices yet, so both read the account
  // once more.
  [0, 1].forEach(start);
  return {chosen, held: phones.map(state => choices.map(({isOn}) => isOn(state)))};
}

test('whatever two phones choose in turn, the settings are as chosen last', async () => {
  for (let history = 1; history <= 300; history++) {
    const {chosen, held} = await chooseOnTwoPhones(history);
    // The number stands on both sides so that a failure names its history.
    expect({history, held}).toEqual({history, held: [chosen, chosen]});
  }
});
