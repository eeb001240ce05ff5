import type {MemeCounts, MemeReaction} from '#/types/memes';

export type OwnReaction = MemeReaction | null | undefined;

/** What a tap on a button asks for: a second tap takes the reaction back. */
export const reactionAsked = (tapped: MemeReaction, own: OwnReaction) => (own === tapped ? 'reset' : tapped);

/** The number on a button, which counts the user in even where the server doesn't yet; 0 is not shown. */
export const countShown = (kind: MemeReaction, counts: MemeCounts | undefined, own: OwnReaction) =>
  Math.max(counts?.[kind] || 0, own === kind ? 1 : 0);
