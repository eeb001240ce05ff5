import type {RootState} from '#/store/store';
import type {Run} from './run';

/** All that the steps of a run are decided from. */
export type Moment = RootState & {run: Run};

type Interrupted = 'app' | 'keyboard' | 'modals' | 'nav';

export const isFilled = (value: object | null | undefined) => Boolean(value && Object.keys(value).length);

/** Whether something that opens by itself would come in between: most of all, nobody is stopped while typing. */
export const wouldInterrupt = ({app, keyboard, modals, nav}: Pick<RootState, Interrupted>) =>
  !app.agreed ||
  keyboard.keyboard_visible ||
  modals.any_modal_active ||
  // Who is signing in needs no invitation to it, nor to anything else.
  nav.current === 'AuthScreen';

/** Whether the app may leave the start. */
export const canGoOn = ({app, run}: Pick<Moment, 'app' | 'run'>) =>
  run.langSet &&
  // Only a screen that somebody asked for writes files that the clean-up would take for old ones.
  (run.isClean || !app.screen_data) &&
  app.agreed &&
  isFilled(app.init_response_data);
