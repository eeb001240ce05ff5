import {reloadAppAsync} from 'expo';

/** Starts the app's scripts anew. */
export const restartApp = () => void reloadAppAsync();
