import {registerRootComponent} from 'expo';
import {drawPhoneFrame} from './phoneFrame';

const isWideAndTopmost = window.top === window && window.innerWidth > 600;

if (isWideAndTopmost) {
  drawPhoneFrame();
} else {
  // Loaded only here: the window around the frame must not start a second store.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  registerRootComponent(require('./App').App);
}
