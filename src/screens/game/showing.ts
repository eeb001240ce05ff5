import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {ask} from './busyGame';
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
    isMenuOpen: false,
    isCelebrating: false,
    screen: store.getState().app.farming_visited ? 'main' : 'onboarding',
  });

export const hide = () => setView({isShown: false, isMenuOpen: false, isCelebrating: false});

const isTyping = () => store.getState().keyboard.keyboard_visible;

/** Loads the game and opens it, but not over a text that somebody has begun meanwhile. */
function load(code?: string) {
  // After a sign-in the keyboard is still on its way out.
  const wasTyping = isTyping();
  ask({
    referralCode: code,
    callback({ok}) {
      if (!ok || !utils.loggedIn()) return hide();
      if (isTyping() && !wasTyping) return;
      countOpening();
      show();
    },
  });
}

/** Opens the game, or first loads it when nothing of it is known or a friend's code comes along. */
export function openGame({code, from}: GameRequest, inviteGuest: () => void) {
  countOpening();
  if (from) openedFrom = from;
  if (!utils.loggedIn()) return inviteGuest();
  if (code || !hasGame()) return load(code);
  ask({});
  show();
}
