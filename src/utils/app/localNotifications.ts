import {getPlatform} from '#/platform/device/device';
import {showNotification} from '#/platform/exchange/notifications';

/** What the server puts into a push message beside its text. */
export type PushPayload = {
  /** "coin", "global", "comment", "article", "trevano", "selvar_comment" and others to come. */
  type?: string;
  title?: string;
  message?: string;
  articleId?: number | string;
  /** Set when the push is about a comment under the article. */
  commentArticleId?: number | string;
  notificationCenterId?: number | string;
  postId?: number | string;
  /** JSON text with `coinId` and `coinName`. */
  v4?: string;
  /** Address of a picture. */
  un_image?: string;
  /** The app has shown this notification itself. */
  isLocal?: boolean;
};

type ReceivedNotification = {title?: string; message?: string; data?: PushPayload};

/** Shows a push that arrived while the app runs: iOS leaves that to the app. */
export function showLocalNotif({title, message = '', data}: ReceivedNotification) {
  if (!data || !Object.keys(data).length || data.isLocal || !title || getPlatform() === 'android') return;
  const {un_image: picture, ...payload} = data;
  void showNotification({title, message, picture, data: {...payload, isLocal: true}});
}

/** For the developer screen. */
export function showLocalTestNotif() {
  const data = {isLocal: true, type: 'article', articleId: 1, commentArticleId: 1, v4: '{"coinId":1}'};
  showNotification({title: 'Test title', message: 'Test message', data});
}
