import * as BackgroundTask from 'expo-background-task';
import {defineTask} from 'expo-task-manager';

const NAME = 'offline-news';
/** The least minutes between two runs that the systems allow. */
const INTERVAL = 15;
/** In milliseconds. An iPhone grants a few minutes, and its word that they are over doesn't reach the scripts. */
const LIMIT = 3 * 60_000;

/**
 * Says what the system runs now and then while the app is closed; to be called whenever the scripts start. After some
 * minutes `isStopped` turns true, and the run counts as ended at once; the next one goes on.
 */
export function defineBackgroundTask(run: (isStopped: () => boolean) => Promise<void>) {
  defineTask(NAME, async () => {
    // Timers stand still while the system lets the app sleep, the clock doesn't.
    const end = Date.now() + LIMIT;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeOver = new Promise<void>(resolve => (timer = setTimeout(resolve, LIMIT)));
    try {
      await Promise.race([run(() => Date.now() >= end), timeOver]);
      return BackgroundTask.BackgroundTaskResult.Success;
    } catch {
      return BackgroundTask.BackgroundTaskResult.Failed;
    } finally {
      clearTimeout(timer);
    }
  });
}

/** Lets the system run it from now on, also after the app was closed; or no longer. */
export const scheduleBackgroundTask = (on: boolean) =>
  on
    ? BackgroundTask.registerTaskAsync(NAME, {minimumInterval: INTERVAL})
    : BackgroundTask.unregisterTaskAsync(NAME);
