import {store} from '#/store/store';
import {utils} from '#/utils';

/** Articles have been downloaded for offline reading. */
export function offlineNewsCame() {
  const isManual = store.getState().pro.offline_params.type === 'load_manual';
  utils.eventReporter({
    analyticsEvent: 'PreloadFeed',
    data: {Language: utils.getLang(), Method: isManual ? 'user' : 'auto'},
  });
}
