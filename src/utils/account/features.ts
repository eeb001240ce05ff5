import {getPlatform} from '#/platform/device/device';
import {store} from '#/store/store';

// What the server or the user has switched on, as of the call.
const app = () => store.getState().app;

/**
 * Reads the store afresh at each call, so a kept result goes stale and a component using it isn't
 * rendered again by a change.
 */
export const selvarEnabled = () => app().selvar_enabled;
export const memesEnabled = () => app().init_response_data?.memes?.active === true;
export const farmingEnabled = () => true;
export const userServicesEnabled = () => app().services_enabled;
export const newsCtlgIconsEnabled = () => app().news_ctlg_icons;
/**
 * Until style_params exists, the answer is false, which means the light theme.
 */
export const isDarkModeEnabled = () => app().style_params?.dark_theme ?? false;
export const isAppForeground = () => app().app_state === 'active';
export const shouldDisplayFarmingReferralInput = () => getPlatform() === 'ios' && !app().farming_ended;
export const shouldDisplayPromocodeInput = () => app().init_response_data?.withUtmRegistration ?? false;
