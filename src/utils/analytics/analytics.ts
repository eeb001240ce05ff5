import {advertisingId} from '#/platform/device/advertising';
import {analyticsServices} from '#/platform/analytics/services';
import type {Properties} from '#/platform/analytics/service';
import {analyticsUpdateAction} from '#/store/slices/analytics';
import {store} from '#/store/store';
import {getLang, getVariant, isDebugLoggingEnabled, loggedIn} from '../storeNow';
import {getViewInterval, NO_VIEW} from './analyticsNames';

const {metrica, first, second} = analyticsServices;

/** Adds an entry to the list that the developer sees in the app. */
export function analyticsLogger({
  analyticsEvent,
  eventPayload,
}: {
  analyticsEvent: string;
  eventPayload: object;
}) {
  const entry = `${new Date()}\n\n${analyticsEvent}\n\n${JSON.stringify(eventPayload, null, 2)}\n\n`;
  store.dispatch(analyticsUpdateAction(entry));
}

export type AnalyticsEvent = {
  analyticsEvent: string;
  /** What has no value isn't sent. */
  data: Record<string, Properties[string] | null | undefined>;
};

/** Reports what the user did or saw. A view of less than a second is no view. */
export function eventReporter({analyticsEvent, data}: AnalyticsEvent) {
  const known = Object.entries(data).filter(([, value]) => value != null);
  const properties = Object.fromEntries(known) as Properties;
  const {ViewInterval} = properties;
  if (typeof ViewInterval === 'number') properties.ViewInterval = getViewInterval(ViewInterval);
  if (properties.ViewInterval === NO_VIEW) return;
  if (isDebugLoggingEnabled()) analyticsLogger({analyticsEvent, eventPayload: properties});
  for (const service of [first, second, metrica]) service.event(analyticsEvent, properties);
}

/** The summary of an article was shown or hidden. */
export const onNewsPreviewStateChange = (shown = false) =>
  eventReporter({
    analyticsEvent: 'Summary GPT',
    data: {
      VariantID: loggedIn() ? '' : getVariant('newspreview.access.auth'),
      Language: getLang(),
      Visiblity: shown ? 'Show' : 'Hide',
    },
  });

/** What the developer screen shows of the device's advertising. */
export const getAdvertisingInfo = async () => ({advertisingId: await advertisingId()});
