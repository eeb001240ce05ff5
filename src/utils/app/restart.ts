import {reloadScripts} from '#/platform/device/restart';
import {persistor} from '#/store/store';
import {asyncDelay} from '#/platform/running/timing';

/** Starts the app anew once the last changes are saved. A storage that fails must not hold up a restart. */
export async function restartApp() {
  await Promise.race([persistor.flush().catch(() => {}), asyncDelay(3000)]);
  await reloadScripts();
}
