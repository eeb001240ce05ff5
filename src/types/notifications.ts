export type NotificationType =
  'comment' | 'coin' | 'global' | 'trevano' | 'personal' | 'selvar_follower' | 'selvar_comment';

/** One entry of the notification center. */
export type NotificationItem = {
  id: number;
  read: boolean;
  title: string;
  description: string;
  /** Unix seconds. */
  timestamp: number;
  type?: NotificationType;
};

export type NotificationPage = {
  items: NotificationItem[];
  page: number;
  pages: number;
  /** Number of entries on all pages. */
  total: number;
};

/** Which news and events are pushed, as the server names them. */
export type PushSettings = {
  main: boolean;
  editorChoice: boolean;
  replyComment: boolean;
  mentionedComment: boolean;
  rubricIds: number[];
  /** Upper-case codes. */
  languages: string[];
  /** Events of the posts platform. */
  selvar: {newFollower?: boolean; commentOnPost?: boolean};
};

/** The same settings as the app keeps them. */
export type NotifParams = {
  main_news: boolean;
  editors_choice: boolean;
  replyComment: boolean;
  mentionedComment: boolean;
  /** Rubric ids. */
  topics: number[];
  languages: string[];
  selvar: PushSettings['selvar'];
};
