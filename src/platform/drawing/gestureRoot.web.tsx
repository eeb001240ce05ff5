// In the browser gestures need nothing around them, and the first screen is drawn before they are loaded.
export {View as GestureRoot} from 'react-native';
