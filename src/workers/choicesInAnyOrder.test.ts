/*
 * Plays random histories of two phones that share one account and checks that both end with what
 * was chosen last. The account is a plain record behind mocked API calls, and each phone is an app
 * state moved on by the real reducer. Choices, starts and uploads with different endings are drawn
 * from the number of the history, so a failing one can be played again. The same course serves
 * settings and push settings, whose differences are described in kinds.
 */
import type {Action} from 'redux';
import {runSaga} from 'redux-saga';
import {pushSettingsBody} from '#/api/notifications';
import {hasUnsentPushes, hasUnsentSettings, knownAtSignIn} from '#/store/accountSettings';
import * as app from '#/store/slices/app';
import {initialAppState, type AppState} from '#/store/slices/appState';
import {spread} from '../../server/data/chance';
import {sendSettings, settingsReceived} from './accountSettings';
import {pushSettingsReceived, savePushSettings} from './pushSettings';

/** What the account holds, and how the next upload to it ends. */
const mockAccount = {record: {} as any, save: async (_record: object) => ({ok: true})};
/**
 * Reads the record when it is called, not when the mock is set up, so a phone sees what the other
 * has uploaded by then.
 */
const mockRead = async (part: (record: any) => object) => ({ok: true, data: part(mockAccount.record)});
jest.mock('#/api/start', () => ({appStart: () => mockRead(settings => ({client: {}, settings}))}));
jest.mock('#/api/account', () => ({userSettings: (record: object) => mockAccount.save(record)}));
jest.mock('#/api/notifications', () => {
  // The real module stays underneath because pushSettingsBody is needed in earnest, by the mocked
  // upload and for the first record of the account.
  const api = jest.requireActual('#/api/notifications');
  return {
    ...api,
    getPushSettings: () => mockRead(record => record),
    savePushSettings: (params: object) => mockAccount.save(api.pushSettingsBody(params)),
  };
});

/**
 * A change must turn isOn to its opposite, since the expected value is flipped along with it.
 */
type Choice = {isOn: (state: AppState) => boolean; change: (state: AppState) => Action};
type Kind = {
  first: (state: AppState) => object;
  isUnsent: (state: AppState) => boolean;
  send: () => Generator<any, void, any>;
  received: (state: AppState, record: any) => Action | false;
  /** The first half is made on one phone, the others on the other. */
  choices: Choice[];
};

const pin = (id: number): Choice => ({
  isOn: ({pinned_coins}) => pinned_coins.includes(id),
  change: () => app.coinsPinCoinAction({id}),
});
const push = (name: 'main_news' | 'editors_choice' | 'replyComment' | 'mentionedComment'): Choice => ({
  isOn: ({notif_params}) => Boolean(notif_params[name]),
  change: ({notif_params}) => app.settingsNotifParamsAction({...notif_params, [name]: !notif_params[name]}),
});
const kinds: Record<string, Kind> = {
  settings: {
    // The account starts without any settings, whereas the push settings start from the body of
    // the initial state.
    first: () => ({}),
    isUnsent: hasUnsentSettings,
    send: sendSettings,
    received: settingsReceived,
    choices: [
      pin(1),
      pin(2),
      {
        // The third choice ends the half of the first phone. Both halves contain pins, so the two
        // phones also change the same field, pinned_coins, and neither may lose the other's coins.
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
    ],
  },
  pushes: {
    first: ({notif_params}) => pushSettingsBody(notif_params),
    isUnsent: hasUnsentPushes,
    send: savePushSettings,
    received: pushSettingsReceived,
    choices: [push('main_news'), push('editors_choice'), push('replyComment'), push('mentionedComment')],
  },
};

/** Two phones of a user change his choices, and uploads end in every way. Tells what he has chosen, and what is there at last. */
async function chooseOnTwoPhones({first, isUnsent, send, received, choices}: Kind, history: number) {
  // Counts the draws. Each draw takes the next step, so two draws in one history don't repeat the
  // same arguments.
  let step = 0;
  const oneOf = <T>(list: readonly T[]) => list[spread(history, ++step, list.length)];
  const begin = initialAppState();
  const phones: AppState[] = [0, 1].map(() => ({...begin, ...knownAtSignIn(begin)}));
  mockAccount.record = first(begin);
  const chosen = choices.map(({isOn}) => isOn(begin));

  const dispatch = (phone: number, action: Action) => {
    phones[phone] = app.AppReducer(phones[phone], action as never);
  };
  function choose(phone: number) {
    const half = choices.length / 2;
    // The halves don't overlap: with six choices the first phone takes 0 to 2 and the second 3 to
    // 5. No choice is therefore made on both phones, and "last" is clear.
    const at = phone * half + spread(history, ++step, half);
    dispatch(phone, choices[at].change(phones[phone]));
    chosen[at] = !chosen[at];
  }
  function start(phone: number) {
    // False means that the phone takes nothing from the record and stays as it is.
    const action = received(phones[phone], mockAccount.record);
    if (action) dispatch(phone, action);
  }
  async function upload(phone: number, end: 'accepted' | 'refused' | 'answer lost' | 'app ended', deeds = 2) {
    // With deeds at 0 the condition ends before the draw, so the final uploads are not disturbed
    // by new choices.
    const maybeChoose = (upTo: number) => deeds >= upTo && oneOf([true, false]) && choose(phone);
    mockAccount.save = async record => {
      // A choice here comes after the record to be sent was built, so it is missing from this
      // upload and must still count as unsent.
      maybeChoose(1);
      // Except for 'refused', the account keeps the record, even if the phone never learns of it.
      // The copy through JSON cuts the ties to the phone's state, as sending would.
      if (end !== 'refused') mockAccount.record = JSON.parse(JSON.stringify(record));
      maybeChoose(2);
      // Ends the saga before the answer reaches it, as when the app is closed: the record is
      // stored, but the phone can't note that.
      if (end === 'app ended') task.cancel();
      return {ok: end === 'accepted'};
    };
    const task = runSaga(
      {
        dispatch: (action: Action) => dispatch(phone, action),
        getState: () => ({app: phones[phone]}),
        onError() {},
      },
      send,
    );
    // An upload that fails is part of the history; what counts is the state at the end.
    await task.toPromise().catch(() => {});
  }

  // Uploads are awaited, so those of the two phones follow one another and don't overlap. Choices
  // during an upload come from maybeChoose.
  for (let deeds = 0; deeds < 12; deeds++) {
    const phone = oneOf([0, 1]);
    const deed = oneOf(['choose', 'start', 'accepted', 'refused', 'answer lost', 'app ended'] as const);
    if (deed === 'choose') choose(phone);
    else if (deed === 'start') start(phone);
    else await upload(phone, deed);
  }
  // What a phone takes for known to the account, it doesn't send.
  for (const phone of [0, 1]) if (isUnsent(phones[phone])) await upload(phone, 'accepted', 0);
  // After the last uploads each phone starts once more, which is how it gets the choices made on
  // the other.
  [0, 1].forEach(start);
  return {chosen, held: phones.map(state => choices.map(({isOn}) => isOn(state)))};
}

test.each(Object.keys(kinds))(
  'whatever happens to the uploads of two phones, the %s are as chosen last',
  async name => {
    for (let history = 1; history <= 300; history++) {
      const {chosen, held} = await chooseOnTwoPhones(kinds[name], history);
      // The number of the history stands on both sides so that a failure shows which one to play
      // again.
      expect({history, held}).toEqual({history, held: [chosen, chosen]});
    }
  },
);
