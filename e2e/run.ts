/** Every browser test, in one process with one build of the app. E2E_KEEP_BUILD=1 tests the last build again. */
import './coins.e2e';
import './platform/platform.e2e';
