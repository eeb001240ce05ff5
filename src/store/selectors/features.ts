import {getPlatform} from '#/platform/device/device';
import type {RootState} from '../store';

// What the server or the user has switched on.

export const selvarEnabled = ({app}: RootState) => app.selvar_enabled;
export const memesEnabled = ({app}: RootState) => app.init_response_data?.memes?.active === true;
export const userServicesEnabled = ({app}: RootState) => app.services_enabled;
export const newsIconsEnabled = ({app}: RootState) => app.news_ctlg_icons;
export const newsPreviewEnabled = ({app}: RootState) => Boolean(app.news_preview);
export const darkModeEnabled = ({app}: RootState) => app.style_params?.dark_theme ?? false;

/** Whether the sign-up asks for the code of whoever has invited the user to the points game. */
export const asksForReferral = ({app}: RootState) => getPlatform() === 'ios' && !app.farming_ended;
export const asksForPromoCode = ({app}: RootState) => app.init_response_data?.withUtmRegistration ?? false;
