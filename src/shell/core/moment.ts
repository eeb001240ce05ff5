import type {RootState} from '#/store/store';
import type {Run} from './run';

/** All that the steps of a run are decided from. */
export type Moment = RootState & {run: Run};

export const isFilled = (value: object | null | undefined) => Boolean(value && Object.keys(value).length);

/** Whether the app may leave the start. */
export const canGoOn = ({app, run}: Pick<Moment, 'app' | 'run'>) =>
  run.langSet &&
  // Only a screen that somebody asked for writes files that the clean-up would take for old ones.
  (run.isClean || !app.screen_data) &&
  app.agreed &&
  isFilled(app.init_response_data);
