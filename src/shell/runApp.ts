import {registerRootComponent} from 'expo';
import {onUncaughtError} from '#/platform/device/errors';
import {startRootWorker} from '#/store/store';
import {rootWorker} from '#/workers/rootWorker';
import {App} from './App';
import {errorHandler} from './errorHandler';

startRootWorker(rootWorker);
onUncaughtError(errorHandler);
registerRootComponent(App);
