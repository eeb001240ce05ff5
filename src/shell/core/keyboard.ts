import {Keyboard} from 'react-native';
import {setKeyboardAction} from '#/store/slices/keyboard';
import {store} from '#/store/store';

/** Keeps the store told whether the keyboard is shown, for the whole run. */
export function followKeyboard() {
  Keyboard.addListener('keyboardDidShow', () => store.dispatch(setKeyboardAction(true)));
  Keyboard.addListener('keyboardDidHide', () => store.dispatch(setKeyboardAction(false)));
}
