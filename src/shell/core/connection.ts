import {onConnection} from '#/platform/device/network';
import {store} from '#/store/store';

let stop = () => {};

/** Keeps the store told whether the device is connected; there is never more than one listener. */
export function followConnection() {
  stop();
  stop = onConnection(isConnected => store.dispatch({type: isConnected ? 'ONLINE' : 'OFFLINE'}));
}
