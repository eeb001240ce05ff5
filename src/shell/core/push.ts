import type {Moment} from './checks';

/** Asks for the permission to notify, without consent a little later, and keeps the push token. */
export async function requestPushPermission() {}

/** A token or the chosen pushes have changed. */
export function pushSettingsChanged(_before: Moment, _now: Moment) {}
