import {Keyboard} from 'react-native';

/** Whether somebody is typing. */
export const isTyping = () => Keyboard.isVisible();
