import {onNotification, onNotificationTap} from '#/platform/exchange/notifications';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {notifNavigation} from './notifNavigation';

/** Shows the pushes that arrive while the app is open, and opens what a tapped one is about. */
export function followPushes() {
  onNotification(utils.showLocalNotif);
  onNotificationTap(({data}) => notifNavigation(data, store.getState()).forEach(store.dispatch));
}
