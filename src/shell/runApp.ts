import {registerRootComponent} from 'expo';
import {LogBox} from 'react-native';
import {defineBackgroundTask} from '#/platform/device/backgroundTask';
import {onUncaughtError} from '#/platform/device/errors';
import {startRootWorker} from '#/store/store';
import {rootWorker} from '#/workers/rootWorker';
import {App} from './App';
import {errorHandler} from './errorHandler';
import {offlineNewsDownloadTask} from './offlineNewsTask';

// The app keeps a log of its own; what packages write here would only slow it down, or lie over its screens.
Object.assign(console, {log() {}, warn() {}});
LogBox.ignoreAllLogs();
startRootWorker(rootWorker);
onUncaughtError(errorHandler);
defineBackgroundTask(offlineNewsDownloadTask);
registerRootComponent(App);
