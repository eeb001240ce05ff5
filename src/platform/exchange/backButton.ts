import {BackHandler} from 'react-native';

/** Takes the system's back button for as long as it is held; who took it last gets it. Returns what lets go. */
export function takeBackButton(onBack: () => void) {
  const held = BackHandler.addEventListener('hardwareBackPress', () => {
    onBack();
    return true;
  });
  return () => held.remove();
}
