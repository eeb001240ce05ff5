import {applicationId, nativeApplicationVersion} from 'expo-application';

const RELEASE_ID = 'com.quorvin';

/** Every build but the one in the stores; a build that can't be told counts as released. */
export const isDebug = () => applicationId !== null && applicationId !== RELEASE_ID;

export const installedVersion = () => nativeApplicationVersion ?? '';

/** The version as the servers and the user see it. */
export const getVersion = () => installedVersion() + (isDebug() ? '-dev' : '');
