import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getLangForApi, getPath} from '#/client/requestParts';
import type {NotificationPage, NotifParams, PushSettings} from '#/types/notifications';

const center = () => `/${getPath('notifs')}`;
/** The notification center belongs to the device, not to the user. */
const ofDevice = () => `${center()}/${getDeviceToken()}`;

export const getNotifCenterList = ({page}: {page: number}) =>
  api.get<NotificationPage>(`${ofDevice()}/?page=${page}`);

export const getUnreadNotifs = () => api.get<boolean>(`${ofDevice()}/have-unread/`);

/** One entry, or without an id all of them. */
export const notifsMarkRead = ({id}: {id?: number}) => api.put(`${ofDevice()}/${id ?? 'all'}/`, {});
export const notifsDel = ({id}: {id?: number}) => api.delete(`${ofDevice()}/${id ?? 'all'}/`);

const settings = () => `${center()}/article-settings/`;

export const getPushSettings = async () => api.get<PushSettings>(settings(), await getAuthTokenHeader());

/** The settings as they are sent; the server wants at least one language. */
const pushSettingsBody = (params: Partial<NotifParams>): PushSettings => ({
  main: Boolean(params.main_news),
  selvar: params.selvar ?? {},
  rubricIds: params.topics ?? [],
  languages: params.languages?.length ? params.languages : [getLangForApi().toUpperCase()],
  replyComment: Boolean(params.replyComment),
  editorChoice: Boolean(params.editors_choice),
  mentionedComment: Boolean(params.mentionedComment),
});
export const savePushSettings = async (params: Partial<NotifParams>) =>
  api.put(settings(), pushSettingsBody(params), await getAuthTokenHeader());
