/*
 * Feeds short runs of actions to the interactions reducer and looks at the state that comes out.
 * The cases cover the handlers that do more than store a payload: choosing a comment cache,
 * merging counts, timing each kind of interaction and clearing what is personal at sign-out.
 */
import {
  commentsByArticleSetAction,
  commentsListSuccessAction,
  InteractionsReducer,
  lastInteractionSetAction,
  logoutResetInteractionsCache,
  reactionsByArticleSetAction,
  reactionsByCommentModSetAction,
  setUserReactionsAction,
  userProfileSuccessAction,
} from './interactions';
import type {PublicUserProfile} from '#/types/comments';

/**
 * Begins with undefined, which makes the reducer use its initial state for the first action. At
 * least one action is needed: with none the result would be undefined, in spite of the `!`.
 */
const after = (...actions: {type: string}[]) => actions.reduce(InteractionsReducer, undefined)!;

test('each order of comments has a cache of its own', () => {
  const newest = {5: {items: [], page: 1}};
  const oldest = {5: {items: [], page: 3}};
  const state = after(
    commentsListSuccessAction(newest, 'comments_list_payload'),
    commentsListSuccessAction(oldest, 'inverted_comments_list_payload'),
  );
  expect(state.comments_list_payload).toBe(newest);
  expect(state.inverted_comments_list_payload).toBe(oldest);
});

test('new counts replace those of their article and keep the others', () => {
  // The second action drops `fire` from article 1, because an entry is replaced as a whole, and
  // leaves article 2 alone. The third has no `values` and must change nothing.
  const state = after(
    reactionsByArticleSetAction({values: {1: {like: 3, fire: 1}, 2: {like: 1}}}),
    reactionsByArticleSetAction({values: {1: {like: 4}}}),
    reactionsByArticleSetAction({}),
  );
  expect(state.reactions_by_article).toEqual({1: {like: 4}, 2: {like: 1}});
});

test('the last interaction is known for each kind', () => {
  const state = after(
    lastInteractionSetAction({interactionType: 'comment', lastInteraction: 100}),
    lastInteractionSetAction({interactionType: 'reaction', lastInteraction: 200}),
    lastInteractionSetAction({interactionType: 'comment', lastInteraction: 300}),
  );
  // The later comment time takes the place of 100, while the reaction's 200 between them survives.
  expect(state.last_interaction).toEqual({comment: 300, reaction: 200});
});

test('a user who signs out takes the own reactions and marks along, not the counts', () => {
  const state = after(
    setUserReactionsAction({1: 'like'}),
    reactionsByCommentModSetAction({9: {like: 1}}),
    reactionsByArticleSetAction({values: {1: {like: 3}}}),
    commentsByArticleSetAction({values: {1: 12}}),
    userProfileSuccessAction({7: {id: 7, nickname: 'Eve', currentTrust: 1} as PublicUserProfile}),
    logoutResetInteractionsCache(),
  );
  expect(state).toMatchObject({
    user_reactions: {},
    mod_reactions_by_comment: {},
    reactions_by_article: {1: {like: 3}},
    comments_by_article: {1: 12},
  });
  // `toMatchObject` ignores additional keys in nested objects, so an empty object there would
  // match a full one; `toEqual` proves that it is empty.
  expect(state.user_reactions).toEqual({});
  // `toEqual` treats a key holding undefined as absent. The profile still has the key
  // `currentTrust`, so `toStrictEqual` would fail.
  expect(state.user_profile_payload).toEqual({7: {id: 7, nickname: 'Eve'}});
});
