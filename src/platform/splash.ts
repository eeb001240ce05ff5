import * as SplashScreen from 'expo-splash-screen';

/** Keeps the system's launch screen up until it is hidden; to be called before anything is drawn. */
export const keepLaunchScreen = () => void SplashScreen.preventAutoHideAsync();

export const hideLaunchScreen = () => SplashScreen.hide();
