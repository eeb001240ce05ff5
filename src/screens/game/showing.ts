import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {ask, whenFree} from './busyGame';
import {setView} from './view';

/** A friend's code may come with it; `from` tells the analytics who has opened the game. */
export type GameRequest = {code?: string; from?: string};

let openedFrom = '';
export const getOpenedFrom = () => openedFrom;

const hasGame = () => Boolean(store.getState().farming.farming_payload.info);

function countOpening() {
  const {farming_open_count} = store.getState().app;
  store.dispatch(appReducerSetParam({key: 'farming_open_count', value: farming_open_count + 1}));
}

const show = () =>
  setView({
    isShown: true,
    isCelebrating: false,
    screen: store.getState().app.farming_visited ? 'main' : 'onboarding',
  });

export const hide = () => setView({isShown: false, isCelebrating: false});

/** Without a game state there is nothing to show, also when the server has answered well. */
function showLoaded(isLoaded: boolean) {
  if (!isLoaded || !hasGame() || !utils.loggedIn()) return hide();
  countOpening();
  show();
}

function load(code?: string) {
  if (!code && hasGame()) return showLoaded(true);
  ask({referralCode: code, callback: ({ok}) => showLoaded(ok)});
}

/** Opens the game, or first loads it when nothing of it is known or a friend's code comes along. */
export function openGame({code, from}: GameRequest, inviteGuest: () => void) {
  countOpening();
  if (from) openedFrom = from;
  if (!utils.loggedIn()) return inviteGuest();
  if (code || !hasGame()) return whenFree(() => load(code));
  ask({});
  show();
}
