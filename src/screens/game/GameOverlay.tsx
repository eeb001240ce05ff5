/*
 * Opens the game on request and runs what has to happen when its state changes. After a render the
 * present moment, gathered from the view and the store, is compared with the one before, and
 * whatFollows names the steps to take, which run in its order. A step may itself change the view
 * or the store, and the render that follows is compared in turn.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import {sendCode} from './busyGame';
import {GameScreens} from './GameScreens';
import {askForMissions, celebrate, forget, goToTab, play} from './play';
import {beginView, reportView} from './reports';
import {openGame, type GameRequest} from './showing';
import {getView, setView, useView} from './view';
import {whatFollows, type Moment, type Step} from './whatFollows';

const steps: Record<Step, (before: Moment) => void> = {
  forget,
  sendCode,
  // It takes the screen of the moment before, as the view may have moved on already.
  reportView: ({screen}) => reportView(screen),
  beginView() {
    // This calls the imported function, not the method around it, whose name is not in scope here.
    beginView();
    askForMissions();
  },
  celebrate,
  offerBonus: () => play.open('bonus'),
  leave() {
    const {main_screen = 'News'} = store.getState().app.style_params;
    goToTab(AppConstants.rootScreenAlias2NavigationScreen[main_screen]);
  },
  endSharing: () => setView({sharing: 'no'}),
};

function useMoment(): Moment {
  const {isShown, screen, sharing} = useView();
  return {
    isShown,
    screen,
    sharing,
    isInFront: useAppSelector(({app}) => app.app_state === 'active'),
    isSignedIn: useAppSelector(selectors.isSignedIn),
    isFetching: useAppSelector(({farming}) => farming.farming_fetching),
    bonus: useAppSelector(({farming}) => farming.farming_payload.info?.retrodrop?.value ?? 0),
  };
}

/** The menu lies over the game, without a frame of its own. */
const goBack = () => (getView().isMenuOpen ? play.setMenu(false) : play.hide());

/** The points game, which covers the whole app while it is open. */
export function GameOverlay(props: DialogProps<{value: GameRequest}>) {
  const {open} = useApp();
  useDialog(props, ({value}) => {
    // They come again when the game has been left.
    open({type: 'base_tooltip', value: null});
    openGame(value, () => open({type: 'promo_auth', value: true}));
  });

  const now = useMoment();
  const before = useRef(now);
  const follow = useEffectEvent(() => {
    const last = before.current;
    // Replaced before the steps run, so that a render they cause is compared with this moment and
    // not with the older one.
    before.current = now;
    for (const step of whatFollows(last, now)) steps[step](last);
  });
  // Without a dependency list it runs after each render of the overlay. On the first run both
  // moments are the same object.
  useEffect(() => follow());

  // Away from the front the game stays drawn only while something is being shared.
  const isDrawn = now.isShown && (now.isInFront || now.sharing !== 'no');
  return (
    <FullScreen slides isVisible={isDrawn} onClose={goBack} onLeave={play.hide}>
      <GameScreens />
    </FullScreen>
  );
}
