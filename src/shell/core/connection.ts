import {getUserIP} from '#/client/address';
import {onConnection} from '#/platform/device/network';
import {store} from '#/store/store';

/** A phone that changes from one network to another reports several times; in milliseconds. */
const SETTLING_TIME = 1000;

let stop = () => {};
let lookup: ReturnType<typeof setTimeout> | undefined;

export function unfollowConnection() {
  stop();
  stop = () => {};
}

/** Keeps the store told whether the device is connected; there is never more than one listener. */
export function followConnection() {
  unfollowConnection();
  stop = onConnection(isConnected => {
    store.dispatch({type: isConnected ? 'ONLINE' : 'OFFLINE'});
    clearTimeout(lookup);
    lookup = setTimeout(() => void getUserIP(true), SETTLING_TIME);
  });
}
