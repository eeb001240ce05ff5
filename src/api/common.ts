/*
 * Sends feedback, ratings and push subscriptions and reads the announcement for this platform and
 * version. Each request names the device by its token; only the negative rating also passes the
 * user's header.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getPath, getPushToken, getTimeZone} from '#/client/requestParts';
import {getVersion} from '#/platform/device/build';
import {getPlatform} from '#/platform/device/device';
import type {Announcement} from '#/types/init';
import type {Feedback} from '#/types/feedback';

const feedback = () => `/${getPath('feedback')}`;
/**
 * Ends with a slash, unlike `feedback()`, so a query can be appended directly.
 */
const subscription = () => `/${getPath('sub')}/`;

export const getAnnouncement = () =>
  api.get<Announcement>(
    `/${getPath('root')}/announcements/${getPlatform()}/${getVersion()}/?deviceToken=${getDeviceToken()}`,
  );

export const negativeRate = async (message = '') =>
  api.post<object>(
    `${feedback()}/negative/`,
    {message, deviceToken: getDeviceToken()},
    await getAuthTokenHeader(),
  );

/**
 * `theme_id` and `logData` are taken out of the spread because they are sent under other names.
 * `??` replaces only a missing theme by 1; a theme of 0 stays 0.
 */
export const sendFeedback = ({theme_id, logData, ...form}: Feedback) =>
  api.post(`${feedback()}/`, {
    ...form,
    file: logData ?? '',
    themeId: theme_id ?? 1,
    deviceToken: getDeviceToken(),
  });

/** Lets the server push to this device at any time of the day. */
export const notifsSub = () =>
  api.post(subscription(), {
    timeStart: -1,
    timeFinish: -1,
    timeZone: getTimeZone(),
    deviceToken: getDeviceToken(),
    notificationToken: getPushToken(),
  });

export const notifsUnsub = () => api.delete(`${subscription()}?deviceToken=${getDeviceToken()}`);
