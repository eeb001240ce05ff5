/*
 * Locks the screen upright; a refusal by the system reaches the caller.
 */
import * as ScreenOrientation from 'expo-screen-orientation';

export const lockPortrait = async () => {
  await ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP);
};
