import type {CommentItem} from '#/types/comments';
import type {SocialLinks} from '#/types/user';
import {currentSeconds} from '../texts/dates';

const HOUR = 3600;
/** A comment can be changed for an hour and taken back for a quarter of one. */
export const canEditComment = ({date}: Pick<CommentItem, 'date'>) => ({
  canEdit: date + HOUR > currentSeconds(),
  canDelete: date + HOUR / 4 > currentSeconds(),
});

export const strongPassword = (text = '') => /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z]).{8,}$/.test(text);

/** Whether a network of the first record is filled in only one of the two. */
export const socialsUnequal = (a?: SocialLinks | null, b?: SocialLinks | null) =>
  (Object.keys(a ?? {}) as (keyof SocialLinks)[]).some(key => Boolean(a?.[key]) !== Boolean(b?.[key]));
