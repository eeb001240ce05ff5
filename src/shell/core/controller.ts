import {api} from '#/client/clients';
import {appSetBackgroundAction, appStartedSetAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {setBarStyle} from './barStyle';
import {followConnection} from './connection';
import {followPushes} from './followPushes';
import {followKeyboard} from './keyboard';
import {beginLanguage} from './language';
import {followLifeState} from './lifeState';
import {followLinks} from './links';
import {cleanStore, cleanStorage} from './maintenance/cleanUp';
import {
  choicesMigration,
  currenciesMigration,
  folioV5migration,
  versionMigration,
} from './maintenance/migrations';
import type {Moment} from './moment';
import {getRun, onRun, setRun} from './run';
import {requestStart} from './startRequests';
import {steps, stepsAfter} from './steps';

/** Whatever goes wrong in one part of the start or of a step, the others go on. */
function attempt(name: string, run: () => unknown) {
  try {
    run();
  } catch (error) {
    utils.metricaReportError('APP', `${name}; ${error}`);
  }
}

const currentMoment = (): Moment => ({...store.getState(), run: getRun()});

/** Runs, after each change of the store or of the start, the steps that follow from it. */
function followChanges() {
  let seen = currentMoment();
  const waiting: Moment[] = [];
  let isRunning = false;
  const look = () => {
    // A step changes the store, too: its changes are looked at in their order, after the steps of this moment.
    waiting.push(currentMoment());
    if (isRunning) return;
    isRunning = true;
    for (let now = waiting.shift(); now; now = waiting.shift()) {
      const before = seen;
      seen = now;
      const isNewBeginning = now._persist !== before._persist;
      if (isNewBeginning) beginAgain(before);
      for (const step of stepsAfter(before, now)) {
        if (!isNewBeginning || overdue.includes(step)) attempt(step, () => steps[step].then(before, now));
      }
    }
    isRunning = false;
  };
  store.subscribe(look);
  onRun(look);
}

function chooseServer() {
  const {api_url} = store.getState().app;
  if (api_url) api.setBaseURL(api_url);
}

const countStart = () => store.dispatch(appStartedSetAction());

async function sendFirstAnalytics() {
  await utils.setUserProps();
  utils.eventReporter({analyticsEvent: 'AppStarted', data: {}});
  utils.watchForUserPropChanges();
}

/** What the storage still holds of earlier runs goes. A link may sign a user in, so none is followed before. */
async function cleanAndFollowLinks() {
  await cleanStorage();
  setRun({isClean: true});
  followLinks();
}

/** What a run begins with, in this order. Nothing that takes time stands before the start request. */
const beginning = {
  chooseServer,
  versionMigration,
  cleanStore,
  choicesMigration,
  folioV5migration,
  currenciesMigration,
  countStart,
  setBarStyle: () => setBarStyle(),
  beginLanguage,
};

/** What goes on while the start request is away. */
const meanwhile = {
  cleanAndFollowLinks,
  followPushes,
  followLifeState,
  followKeyboard,
  followConnection,
  sendFirstAnalytics,
};

const runAll = (parts: Record<string, () => unknown>) =>
  Object.entries(parts).forEach(([name, run]) => attempt(name, run));

/**
 * The saved state couldn't be read at the start, and has come only now, as on an iPhone that was still locked. Its user
 * hasn't signed in by that, nor opened his portfolios: the run begins anew with what earlier ones have left.
 */
const beginAgain = ({app}: Moment) =>
  runAll({
    ...beginning,
    // It may have come just as the app left the front.
    keepLifeState: () => store.dispatch(appSetBackgroundAction(app.app_state)),
    followConnection,
    requestStart,
  });

/** What has waited for the saved state: a link for the consent, and a guest's drafts for their owner. */
const overdue: (keyof typeof steps)[] = ['consentGiven', 'claimDrafts'];

/** Begins the run, once, as soon as the saved state is back. It outlives everything that is drawn. */
export async function startController() {
  followChanges();
  runAll(beginning);
  await utils.asyncDelay(0);
  runAll(meanwhile);
}
