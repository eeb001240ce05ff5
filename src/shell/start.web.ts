// Lets the bundle load its other parts.
import 'expo';
import {isDebug} from '#/platform/device/build';
import {drawPhoneFrame} from './phoneFrame';

type Pages = Partial<Record<string, () => Promise<unknown>>>;

/** Pages for developers, by the address's query. The bundler leaves them out of what is released. */
const pages: Pages =
  __DEV__ || process.env.EXPO_PUBLIC_BUNDLE_ID
    ? {
        '?gallery': () => import('./gallery'),
        '?plain-rows': () => import('./plainRows'),
      }
    : {};

const openPage = isDebug() ? pages[window.location.search] : undefined;
const isWideAndTopmost = window.top === window && window.innerWidth > 600;

if (openPage) void openPage();
// The app is loaded only where it runs: the window around the frame must not start a second store.
else if (isWideAndTopmost) drawPhoneFrame();
// eslint-disable-next-line @typescript-eslint/no-require-imports
else require('./runApp');
