/*
 * Carries out the actions of the developer screen outside React, working on the store directly.
 * Changes that need a fresh start end in restartIn, texts that leave the app are written to a file
 * by exportText and then shared, and the checks report through a system alert. Apart from the
 * store and the files these functions share no state, so each can be called on its own.
 */
import {getUserIP} from '#/client/address';
import {protRequest} from '#/api/devRequests';
import {turnNextRun} from '#/platform/drawing/layoutDirection';
import {showSystemAlert} from '#/platform/exchange/alert';
import {shareDocument} from '#/platform/exchange/shareDocument';
import {connectionState} from '#/platform/device/network';
import {documents} from '#/platform/storage/documents';
import {settings} from '#/settings';
import {appReducerSetParam} from '#/store/slices/app';
import {persistor, store} from '#/store/store';
import {utils} from '#/utils';

/**
 * shareLogs and logSize use the same path, so the size shown is that of the file which gets
 * shared. If the size can't be read it counts as 0; 524288 bytes give 0.5.
 */
const LOG_FILE = 'api_logs/logs.txt';
/**
 * JSON.stringify gives undefined for undefined, not a string, which is why callers with a value
 * that may be absent pass `?? {}`.
 */
const json = (value: unknown) => JSON.stringify(value, null, 2);
const alert = (title: string, text: string) => showSystemAlert(title, text, [{text: 'OK', style: 'cancel'}]);

/**
 * The app goes on running during the delay, so a change dispatched just before is already in the
 * store, and may be seen on the screen, when the restart comes.
 */
async function restartIn(milliseconds: number) {
  await utils.asyncDelay(milliseconds);
  await utils.restartApp();
}

export function chooseServer(address: string | null) {
  const {staging} = settings.servers;
  // This must be read before the dispatch, which overwrites api_url. Read afterwards it would
  // already reflect the new address, the two sides below would agree, and the device token would
  // never be dropped.
  const isStaging = store.getState().app.api_url === staging;
  store.dispatch(appReducerSetParam({key: 'api_url', value: address}));
  // Staging knows other devices.
  if (isStaging !== (address === staging)) {
    // Reached only when staging is entered or left: from staging to null compares true with false
    // and clears the token, while from the main server to preRelease compares false with false and
    // keeps it.
    store.dispatch(appReducerSetParam({key: 'device_token', value: null}));
  }
  return restartIn(800);
}

/** The app starts again as on its first launch. */
export async function wipe() {
  // The steps run one after another, and a rejection in one of them ends the wipe before the
  // restart. Clearing the persistor empties the stored state but not the store in memory, so the
  // old state lasts until the app starts again.
  await utils.deleteCachedNews([]);
  await persistor.clear();
  await utils.saveAuthTokens({});
  await restartIn(1000);
}

/** To try the other layout out. */
export function turnLayout() {
  turnNextRun();
  return restartIn(1000);
}

export function showTooltipsAgain() {
  store.dispatch(appReducerSetParam({key: 'seen_tooltips', value: []}));
  return restartIn(1000);
}

async function exportText(path: string, title: string, text: string) {
  // The write has to finish first, because sharing is given the path and not the text. The type
  // follows the ending: store.json goes out as application/json, cs_logs.txt as text/plain. The
  // result of sharing is passed on, since exportRun depends on it.
  await documents.write(path, text);
  return shareDocument(path, {title, type: path.endsWith('.json') ? 'application/json' : 'text/plain'});
}

export const exportPortfolio = () =>
  exportText('folio/folio_export.json', 'Trevano', json(store.getState().app.folio_all ?? {}));

/** It holds no tokens, and in the recorded answers they are masked. */
export const exportStore = () => exportText('store_export/store.json', 'Store', json(store.getState()));

/** The failed answers of this run, oldest first. */
export async function exportRun() {
  const path = 'api_logs/cs_logs.txt';
  // Each record is itself a JSON string, so it is parsed back before masking; only then can its
  // fields be masked and indented. `time` is in seconds.
  const records = store.getState().error.errors.map(({data, time}) => {
    const date = new Date(time * 1000).toLocaleString();
    return `${date}\n${json(utils.maskSecrets(JSON.parse(data)))}\n\n`;
  });
  const isShared = await exportText(path, 'API logs (Current session)', records.join(''));
  // The file is removed only after sharing reports success. Otherwise it stays, and the next
  // export writes to the same path.
  if (isShared) await documents.remove(path);
}

export async function shareLogs() {
  // Awaited before sharing, so that what it adds is finished by the time the file is handed over.
  await utils.appendLogsInfo();
  await shareDocument(LOG_FILE, {title: 'API logs', type: 'text/plain'});
}

export const shareDictionary = () =>
  shareDocument('app_dicts/dictionary.json', {title: 'Dicts', type: 'application/json'});

/** In megabytes. */
export const logSize = async () => (await documents.size(LOG_FILE).catch(() => 0)) / 1048576;

export async function clearLogs() {
  // The alert waits for the deletion, so a failure never ends in "Done".
  await utils.deleteLogs();
  alert('', 'Done');
}

/** Asks the server that knows the device's address, since a connection alone may lead nowhere. */
export async function checkConnection() {
  const state = await connectionState();
  // Only an explicit false skips the request; a connection state that is still null is put to the
  // test. The result is spread in last below, so the alert shows it in place of the
  // isInternetReachable that the platform reported.
  const isReachable = state.isConnected !== false && (await getUserIP(true)) !== null;
  alert(isReachable ? 'Доступно' : 'Нет соединения', json({...state, isInternetReachable: isReachable}));
}

export async function testProtection() {
  const {data} = await protRequest();
  alert('', json(data ?? {}));
}
