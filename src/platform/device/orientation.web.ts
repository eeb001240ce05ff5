import type * as phone from './orientation';

/** A browser window can't be turned. */
export const lockPortrait: typeof phone.lockPortrait = async () => {};
