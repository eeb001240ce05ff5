import {getPlatform} from '#/platform/device/device';
import {settings} from '#/settings';
import {store} from '#/store/store';

/** The main server's base address: the one chosen on the developer screen, else production. */
export const getApiUrl = (): string => store.getState().app.api_url || settings.servers.main;

export const getApiDebugSettings = () => {
  const {bytes_received, show_api_errors} = store.getState().app;
  return {countBytesReceived: bytes_received, isLoggingErrorsEnabled: show_api_errors};
};

/** The app's page in the store of this platform. */
export const getStoreURL = async () => settings.storeLinks[getPlatform()];
