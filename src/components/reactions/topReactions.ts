import type {ReactionSummary} from '#/types/comments';

export const totalOf = (counts: ReactionSummary) =>
  Object.values(counts).reduce((sum, count) => sum + count, 0);

/** Moderators can bring a comment's counts below 0; those say nothing. */
export const totalPositive = (counts: ReactionSummary) =>
  Object.values(counts).reduce((sum, count) => sum + Math.max(0, count), 0);

/** The codes of the three most frequent reactions; of equal counts the first ones. */
export const topReactions = (counts: ReactionSummary) =>
  Object.entries(counts)
    .sort(([, a], [, b]) => b - a)
    .slice(0, 3)
    .filter(([, count]) => count > 0)
    .map(([code]) => code);
