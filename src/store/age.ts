import {hasPassed} from '#/platform/running/timing';

/** Every so often what changes by itself is asked for anew; in milliseconds. */
export const REFRESH_INTERVAL = 120_000;

/** Whether what came at this time would have been refreshed by now; what never came can't be old. */
export const isOld = (loadedAt?: number) => loadedAt !== undefined && hasPassed(REFRESH_INTERVAL, loadedAt);
