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

export const switched = (params: Params, toggle: Toggle): Params => {
  const change = {[toggle]: !isOn(params, toggle)};
  return isOfPosts(toggle) ? {...params, selvar: {...params.selvar, ...change}} : {...params, ...change};
};

/** At most so many topics are pushed. */
const MOST_TOPICS = 3;

/** The picked topics after a tap on one; a further one takes the place of the last. */
export function withTopic(picked: number[], topic: number) {
  if (picked.includes(topic)) return picked.filter(id => id !== topic);
  return [...(picked.length < MOST_TOPICS ? picked : picked.slice(0, MOST_TOPICS - 1)), topic];
}

/** Which topics went and which came, whatever their order. */
export const topicChanges = (before: number[] = [], now: number[] = []) => ({
  removed: before.filter(id => !now.includes(id)),
  added: now.filter(id => !before.includes(id)),
});

/** The topics that are stored by now, changed as the user has changed those that he found. */
export function withPicked(stored: number[], found: number[], picked: number[]) {
  const {removed, added} = topicChanges(found, picked);
  const taps = [...removed.filter(id => stored.includes(id)), ...added.filter(id => !stored.includes(id))];
  return taps.reduce(withTopic, stored);
}
