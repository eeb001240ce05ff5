import isEqual from 'fast-deep-equal';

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

/** What was picked, as it is; if other topics have been stored since, those, changed as the user has changed what he found. */
export function withPicked(stored: number[] = [], found: number[] = [], picked: number[] = []) {
  if (isEqual(stored, found)) return picked;
  const {removed, added} = topicChanges(found, picked);
  const taps = [...removed.filter(id => stored.includes(id)), ...added.filter(id => !stored.includes(id))];
  return taps.reduce(withTopic, stored);
}
