import type {AuthPayload} from '#/types/user';
import type {RootState} from '../store';

// The signed-in user.

const nobody: AuthPayload = {};

export const userRecord = ({user}: RootState): AuthPayload => user.auth_payload ?? nobody;
export const isSignedIn = (state: RootState) => Object.keys(userRecord(state)).length > 0;
export const userId = (state: RootState) => userRecord(state).id ?? -1;
export const isModerator = ({app}: RootState) => app.is_moderator;

export const defaultAvatar = ({app}: RootState) => app.init_response_data?.clientDefaultAvatarUrl ?? '';
export const userAvatar = (state: RootState) => userRecord(state).image || defaultAvatar(state);

/** Whether the user may not comment at present. */
export function isBanned(state: RootState) {
  const {permanent, comment_blocking_date = 0} = userRecord(state).blocked ?? {};
  return permanent === true || comment_blocking_date > Math.ceil(Date.now() / 1000);
}

/** Whether the user has blocked somebody. */
export const isBlocked = ({user}: RootState, id: number | string) =>
  (user.user_blacklist ?? []).some(blocked => String(blocked) === String(id));

/** The user's own reaction on an article. */
export const ownArticleReaction = ({interactions}: RootState, articleId: number) =>
  interactions.user_reactions?.[articleId];
/** The same on a comment. */
export const ownCommentReaction = ({interactions}: RootState, commentId: number) =>
  interactions.user_comment_reactions?.[commentId];

const fieldsOfWork = ({app}: RootState) => app.init_response_data?.specializations ?? [];

/** Servers may send a list as a record. */
type Ids = number[] | Record<string, number> | null;

/** The names of fields of work in the interface language, in alphabetical order: a new list each time. */
export function specNames(state: RootState, ids?: Ids) {
  const language = state.lang.locale.toLowerCase();
  return Object.values(ids ?? [])
    .flatMap(id => fieldsOfWork(state).find(spec => spec.id === id)?.name?.[language] || [])
    .sort();
}

/** Those fields of work that the server still offers: a new list each time. */
export function offeredSpecs(state: RootState, ids?: Ids) {
  const offered = fieldsOfWork(state);
  return Object.values(ids ?? []).filter(id => !offered.length || offered.some(spec => spec.id === id));
}
