import {isTyping} from '#/platform/device/typing';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {ask, whenFree} from './busyGame';
import {getView, setView} from './view';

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

/** What the user is at. */
type Place = {screen: string | null; hasDialog: boolean; isTyping: boolean};

function place(): Place {
  const {modals, nav} = store.getState();
  return {screen: nav.current, hasDialog: modals.any_modal_active, isTyping: isTyping()};
}

/** From these screens the app itself leads on, at its start and after a sign-in. */
const passages: (string | null)[] = [null, 'CoreScreen', 'AuthScreen'];

/** Whether the user is at something else by now, over which nothing may open. */
export const hasMovedOn = (before: Place, now: Place) =>
  (now.screen !== before.screen && !passages.includes(before.screen)) ||
  (now.hasDialog && !before.hasDialog) ||
  (now.isTyping && !before.isTyping);

/** Loads the game and opens it, unless the user has gone on to something else meanwhile. */
function load(askedAt: Place, code?: string) {
  const open = (isLoaded: boolean) => {
    setView({isAwaited: false});
    // Without a game state there is nothing to show, also when the server has answered well.
    if (!isLoaded || !hasGame() || !utils.loggedIn()) return hide();
    if (!getView().isShown && hasMovedOn(askedAt, place())) return;
    countOpening();
    show();
  };
  if (!code && hasGame()) open(true);
  else ask({referralCode: code, callback: ({ok}) => open(ok)});
}

/** Opens the game, or first loads it when nothing of it is known or a friend's code comes along. */
export function openGame({code, from}: GameRequest, inviteGuest: () => void) {
  countOpening();
  if (from) openedFrom = from;
  if (!utils.loggedIn()) return inviteGuest();
  if (code || !hasGame()) {
    setView({isAwaited: true});
    const askedAt = place();
    return whenFree('open', () => load(askedAt, code));
  }
  ask({});
  show();
}
