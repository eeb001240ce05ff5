import type {PushSettings} from '#/types/notifications';

/** Which news each user wants to be told of, by user id; guests share one. */
export const pushSettings = () => new Map<number, PushSettings>();

export const defaultPushSettings = (language: string): PushSettings => ({
  main: true,
  editorChoice: true,
  replyComment: true,
  mentionedComment: true,
  rubricIds: [1, 2, 4],
  languages: [language.toUpperCase()],
  selvar: {newFollower: true, commentOnPost: true},
});
