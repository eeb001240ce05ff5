import type * as phone from './touchTime';

export const now: typeof phone.now = () => performance.now();

/** The event that is being handled knows its time. A gesture that the app itself ends has none. */
export const liftTime: typeof phone.liftTime = () => (window.event ?? {timeStamp: now()}).timeStamp;
