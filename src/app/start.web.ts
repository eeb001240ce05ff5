// Lets the bundle load its other parts.
import 'expo';
import {isDebug} from '#/platform/build';
import {drawPhoneFrame} from './phoneFrame';

const isWideAndTopmost = window.top === window && window.innerWidth > 600;

if (isDebug() && window.location.search === '?gallery') void import('./gallery');
// The app is loaded only where it runs: the window around the frame must not start a second store.
else if (isWideAndTopmost) drawPhoneFrame();
// eslint-disable-next-line @typescript-eslint/no-require-imports
else require('./runApp');
