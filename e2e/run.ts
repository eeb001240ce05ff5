/** Every browser test, in one process with one build of the app. E2E_KEEP_BUILD=1 tests the last build again. */
import './coins.e2e';
import './gallery.e2e';
import checkPlatform from './platform/checkPlatform';
import {visit} from './visit';

visit('the platform layer does in the browser what it does on phones', ({browser}) => checkPlatform(browser));
