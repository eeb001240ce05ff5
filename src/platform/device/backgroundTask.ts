import * as BackgroundTask from 'expo-background-task';
import {defineTask} from 'expo-task-manager';

const NAME = 'offline-news';
/** The least minutes between two runs that the systems allow. */
const INTERVAL = 15;

/**
 * Says what the system runs now and then while the app is closed; to be called whenever the scripts start. The system
 * may break a run off: then `isStopped` turns true, and the run counts as ended at once.
 */
export function defineBackgroundTask(run: (isStopped: () => boolean) => Promise<void>) {
  defineTask(NAME, async () => {
    let stop = () => {};
    let stopped = false;
    const interrupted = new Promise<void>(end => {
      stop = () => {
        stopped = true;
        end();
      };
    });
    const listener = BackgroundTask.addExpirationListener(stop);
    try {
      await Promise.race([run(() => stopped), interrupted]);
      return BackgroundTask.BackgroundTaskResult.Success;
    } catch {
      return BackgroundTask.BackgroundTaskResult.Failed;
    } finally {
      listener.remove();
    }
  });
}

/** Lets the system run it from now on, also after the app was closed; or no longer. */
export const scheduleBackgroundTask = (on: boolean) =>
  on
    ? BackgroundTask.registerTaskAsync(NAME, {minimumInterval: INTERVAL})
    : BackgroundTask.unregisterTaskAsync(NAME);
