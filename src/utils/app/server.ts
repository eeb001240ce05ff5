import {getPlatform} from '#/platform/device/device';
import {settings} from '#/settings';

/** The app's page in the store of this platform. */
export const getStoreURL = async () => settings.storeLinks[getPlatform()];
