/** Around everything that knows gestures. */
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
