import type {NotifParams, PushSettings} from '#/types/notifications';

/** The server's push settings as the app keeps them. Both lists are sorted as texts: 10 comes before 9. */
export const transformNotifParamsResponse = (answer: PushSettings): NotifParams => ({
  main_news: answer.main,
  selvar: answer.selvar ?? {},
  replyComment: answer.replyComment,
  editors_choice: answer.editorChoice,
  topics: [...(answer.rubricIds ?? [])].sort(),
  mentionedComment: answer.mentionedComment,
  languages: (answer.languages ?? []).map(code => code.toUpperCase()).sort(),
});

/** The rubrics when the server sent a list, else none. */
export const transformRubrics = <T>(rubrics: T[] | null | undefined): T[] =>
  Array.isArray(rubrics) ? rubrics : [];
