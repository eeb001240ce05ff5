import {reloadAppAsync} from 'expo';
import {storage} from '../storage/storage';

const MARK = 'restarted';

/** Starts the app's scripts anew. */
export async function reloadScripts() {
  await storage.setItem(MARK, '1').catch(() => {});
  await reloadAppAsync();
}

/** Whether the scripts have started anew within an app that was open already; to be asked once a run. */
export async function wasRestarted() {
  const mark = await storage.getItem(MARK).catch(() => null);
  if (mark) await storage.removeItem(MARK).catch(() => {});
  return mark !== null;
}
