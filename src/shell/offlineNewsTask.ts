/*
 * Waits for the saved settings, leaves unless automatic download is on, then fetches the index of
 * recent articles and hands it to the downloader. In debug mode a notification marks the start and
 * the end.
 */
import {signedFetch} from '#/client/signedFetch';
import {getPath} from '#/client/requestParts';
import {showNotification} from '#/platform/exchange/notifications';
import {persistor, store} from '#/store/store';
import type {LatestNews} from '#/types/news';
import {utils} from '#/utils';

const tellDeveloper = (title: string) =>
  utils.isDebug()
    ? utils.safeExec(() => showNotification({title, message: new Date().toLocaleTimeString(), data: {}}))
    : null;

/** Downloads the articles of the last 24 hours while the app is closed, for those who have chosen that. */
export async function offlineNewsDownloadTask(isStopped: () => boolean) {
  // The settings are read from the store only after this, so that the saved choice decides.
  await persistor.whenRestored();
  const {enabled, type, no_images} = store.getState().pro.offline_params;
  if (!enabled || type !== 'load_auto') return;
  await tellDeveloper('Download offline news start');
  const index = await signedFetch(utils.getApiUrl(), `/${getPath('articles')}/last-24-hours/all/`);
  // A null answer becomes an empty index; malformed JSON throws and ends the task.
  const latest_payload = JSON.parse(index ?? '{}') as LatestNews;
  await utils.downloadOfflineNews({no_images, latest_payload, cancelCheckCallback: isStopped});
  await tellDeveloper('Download offline news end');
}
