import {BackHandler} from 'react-native';

/**
 * Takes the system's back button for as long as it is held; who took it last gets it. Returns what lets go. In the
 * browser the Escape key goes back, and the caller may tell the two apart.
 */
export function takeBackButton(onBack: (isEscape: boolean) => void) {
  const held = BackHandler.addEventListener('hardwareBackPress', () => {
    onBack(false);
    return true;
  });
  return () => held.remove();
}
