/*
 * Reads and flips the push settings without changing the object it is given. Two of the switches
 * live in the nested `selvar`, the others at the top level.
 */
import type {NotifParams} from '#/types/notifications';

type Params = Partial<NotifParams>;
type Toggle = Exclude<keyof NotifParams, 'topics' | 'languages' | 'selvar'> | keyof NotifParams['selvar'];

/** The switches, by the names that the analytics know. */
export const toggles = {
  editors_choice: 'Top News',
  main_news: 'Breaking News',
  replyComment: 'Comment Reply',
  mentionedComment: 'Comment Mention',
  commentOnPost: 'Post Comment',
  newFollower: 'New Follower',
} as const satisfies Record<Toggle, string>;

export type {Toggle};

const isOfPosts = (toggle: Toggle) => toggle === 'commentOnPost' || toggle === 'newFollower';

export const isOn = (params: Params, toggle: Toggle) =>
  Boolean(isOfPosts(toggle) ? params.selvar?.[toggle] : params[toggle]);

/**
 * A setting that is missing counts as off, so its first flip stores true. Nested flags are merged
 * one level down, or the flip would drop the other one.
 */
export const switched = (params: Params, toggle: Toggle): Params => {
  const change = {[toggle]: !isOn(params, toggle)};
  return isOfPosts(toggle) ? {...params, selvar: {...params.selvar, ...change}} : {...params, ...change};
};
