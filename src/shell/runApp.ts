import {registerRootComponent} from 'expo';
import {defineBackgroundTask} from '#/platform/device/backgroundTask';
import {onUncaughtError} from '#/platform/device/errors';
import {startRootWorker} from '#/store/store';
import {rootWorker} from '#/workers/rootWorker';
import {App} from './App';
import {errorHandler} from './errorHandler';
import {offlineNewsDownloadTask} from './offlineNewsTask';

startRootWorker(rootWorker);
onUncaughtError(errorHandler);
defineBackgroundTask(offlineNewsDownloadTask);
registerRootComponent(App);
