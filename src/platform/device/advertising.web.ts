import type * as phone from './advertising';

/** Browsers have none. */
export const advertisingId: typeof phone.advertisingId = async () => '';
