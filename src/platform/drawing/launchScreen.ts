import {hide, preventAutoHideAsync, setOptions} from 'expo-splash-screen';

/** Keeps the picture that the system shows at the launch until `hideLaunchScreen`. */
export function keepLaunchScreen() {
  setOptions({fade: true, duration: 400});
  void preventAutoHideAsync();
}

export const hideLaunchScreen = () => hide();
