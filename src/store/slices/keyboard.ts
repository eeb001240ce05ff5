/*
 * Keeps one boolean, `keyboard_visible`, which starts as false and is replaced through
 * `setKeyboardAction`.
 */
import {action, reducer, setter} from '../core/slice';

export const setKeyboardAction = action('SET_KEYBOARD', 'keyboard_visible')<boolean>();

const initialState = {keyboard_visible: false};
type KeyboardState = typeof initialState;

export const KeyboardReducer = reducer(initialState, setter<KeyboardState>()(setKeyboardAction));
