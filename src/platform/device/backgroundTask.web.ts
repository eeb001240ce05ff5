import type * as phone from './backgroundTask';

// A closed page runs nothing.

export const defineBackgroundTask: typeof phone.defineBackgroundTask = () => {};
export const scheduleBackgroundTask: typeof phone.scheduleBackgroundTask = async () => {};
