import {drawPhoneFrame} from './phoneFrame';

const isWideAndTopmost = window.top === window && window.innerWidth > 600;

// The app is loaded only where it runs: the window around the frame must not start a second store.
if (isWideAndTopmost) drawPhoneFrame();
// eslint-disable-next-line @typescript-eslint/no-require-imports
else require('./runApp');
