import {Alert} from 'react-native';

type AlertButton = {text: string; style?: 'cancel' | 'default'; onPress?: () => void};

/** The system's dialog with a title, a text and buttons. */
export const showSystemAlert = (title: string, message: string, buttons: AlertButton[]) =>
  Alert.alert(title, message, buttons);
