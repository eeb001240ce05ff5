import type {CommentItem} from '#/types/comments';
import {recordsOf, withoutGaps} from './recordOf';

/** Stands for an author whom the server doesn't name; nobody has such an id. */
const nobody = {id: 0, nickname: '', deleted: true};

const withAuthor = <T extends object>(written: T & {author?: object | null}): T => {
  const {author} = written;
  return {...written, author: author && typeof author === 'object' ? withoutGaps(author) : nobody};
};

/** The comments of an answer, without the damaged ones. Each can be drawn, also one that quotes an incomplete one. */
export const soundComments = <T extends CommentItem>(items: T[] | null | undefined): T[] =>
  recordsOf(items).map(comment => {
    const [quoted] = recordsOf([comment.toComment!]);
    const sound = withAuthor(comment);
    return quoted ? {...sound, toComment: withAuthor(quoted)} : sound;
  });
