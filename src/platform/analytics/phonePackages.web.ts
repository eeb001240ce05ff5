// These services are for phones alone.

export const loadAppMetrica = async () => null;

export const loadAppsFlyer = async () => null;

export const addToCrashLog = () => {};
