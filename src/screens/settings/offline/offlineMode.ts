/*
 * Stores a changed offline parameter, reports it and then brings the background task into line
 * with the resulting state; it also clears the saved articles and their records.
 */
import {scheduleBackgroundTask} from '#/platform/device/backgroundTask';
import {proDownloadedNews, proSetOfflineAction, type ProState} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';

type OfflineParams = ProState['offline_params'];

const reported = {enabled: 'mode', type: 'manual', no_images: 'no pictures'};

export function onChangeParams<K extends keyof OfflineParams>(field: K, value: OfflineParams[K]) {
  store.dispatch(proSetOfflineAction({[field]: value}));
  // For the type the report says whether the mode is manual, so 'load_auto' gives false; the other
  // fields report their own value.
  const State = field === 'type' ? value === 'load_manual' : Boolean(value);
  utils.eventReporter({
    analyticsEvent: 'OfflineModeSettings',
    data: {Type: reported[field], State, Language: utils.getLang()},
  });

  // Read again after the dispatch, so the new value is included.
  const {enabled, type} = store.getState().pro.offline_params;
  // Records of an earlier version name no mode.
  if (enabled && !type) return onChangeParams('type', 'load_manual');
  void utils.safeExec(() => scheduleBackgroundTask(enabled && type === 'load_auto'));
}

/** Deletes the saved articles; a download that still runs saves no more. */
export async function clearCache() {
  // The ids are listed anew even if the deletion failed, so files that remain keep their records.
  await utils.safeExec(utils.deleteOfflineNews);
  store.dispatch(proDownloadedNews(await utils.getOfflineNewsIds()));
}
