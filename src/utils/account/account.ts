import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import type {AuthPayload, SocialLinks} from '#/types/user';
import {currentSeconds} from '../texts/dates';

// Questions about the signed-in user.

const HOUR = 3600;
const startData = () => store.getState().app.init_response_data;

export const getUserParams = (): AuthPayload => store.getState().user.auth_payload ?? {};
export const loggedIn = () => Object.keys(getUserParams()).length > 0;
export const getUserId = () => getUserParams().id ?? -1;
export const getDefaultAvatar = () => startData()?.clientDefaultAvatarUrl ?? '';
export const getUserAvatar = () => getUserParams().image || getDefaultAvatar();
export const isModerator = () => store.getState().app.is_moderator;

export const isUserBlockedById = (id: number | string) =>
  (store.getState().user.user_blacklist ?? []).some(blocked => String(blocked) === String(id));

/** The user's own reaction on an article. */
export const getUserNewsReactions = (articleId: number) =>
  store.getState().interactions.user_reactions?.[articleId];
/** The same on a comment. */
export const getUserCommentReactions = (commentId: number) =>
  store.getState().interactions.user_comment_reactions?.[commentId];

export function userBanned() {
  const {permanent, comment_blocking_date = 0} = getUserParams().blocked ?? {};
  return permanent === true || comment_blocking_date > Math.ceil(Date.now() / 1000);
}

/** A comment can be changed for an hour and taken back for a quarter of one. */
export const canEditComment = ({date}: Pick<CommentItem, 'date'>) => ({
  canEdit: date + HOUR > currentSeconds(),
  canDelete: date + HOUR / 4 > currentSeconds(),
});

export const strongPassword = (text = '') => /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z]).{8,}$/.test(text);

const specializations = () => startData()?.specializations ?? [];

/** The names of fields of work in the interface language, in alphabetical order. */
export function getReadableSpecs(ids?: number[] | null) {
  const language = store.getState().lang.locale.toLowerCase();
  return (ids ?? [])
    .flatMap(id => specializations().find(spec => spec.id === id)?.name?.[language] || [])
    .sort();
}

/** Those fields of work that the server still offers. */
export const filterViableSpecs = (ids?: number[] | null) =>
  (ids ?? []).filter(id => !specializations().length || specializations().some(spec => spec.id === id));

/** Whether a network of the first record is filled in only one of the two. */
export const socialsUnequal = (a?: SocialLinks | null, b?: SocialLinks | null) =>
  (Object.keys(a ?? {}) as (keyof SocialLinks)[]).some(key => Boolean(a?.[key]) !== Boolean(b?.[key]));
