import type {ReactionSummary} from '#/types/comments';

/** The reactions that somebody has received, the most frequent first; equal counts keep the order of the kinds. */
export const receivedReactions = <Kind extends {code: string}>(kinds: Kind[], counts: ReactionSummary) =>
  kinds
    .map(kind => ({kind, count: counts[kind.code] ?? 0}))
    .filter(({count}) => count)
    .sort((a, b) => b.count - a.count);

/** The more often, the larger the icon. */
export const iconSide = (count: number) => (count >= 300 ? 36 : count > 100 ? 30 : 21);
