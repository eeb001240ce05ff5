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
export function withPicked(stored: number[] = [], found?: number[], picked?: number[]) {
  const {removed, added} = topicChanges(found, picked);
  const taps = [...removed.filter(id => stored.includes(id)), ...added.filter(id => !stored.includes(id))];
  return taps.reduce(withTopic, stored);
}
