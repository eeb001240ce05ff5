import type {ModeratorMarks, ReactionSummary} from '#/types/comments';

// Moderators set how often a comment got each reaction.

/** The mark that a typed text stands for: a whole number that isn't below 0. */
export const markIn = (text: string) => Math.max(0, parseInt(text, 10) || 0);

type Marking = {
  commentId: number;
  /** Of every reaction that is offered. */
  codes: string[];
  /** As they were shown before. */
  counts: ReactionSummary;
  /** What moderators had set before. */
  known: ReactionSummary;
  /** What this one has set; null as long as nothing was touched. */
  marks: ReactionSummary | null;
};

/** What is sent at the end, if anything. */
export function markingRequest({commentId, codes, counts, known, marks}: Marking): ModeratorMarks | null {
  if (!marks) return null;
  const shown = {...counts, ...marks};
  return {
    commentId,
    modReactions: {...known, ...marks},
    reactionsCount: Object.fromEntries(codes.map(code => [code, shown[code] ?? 0])),
  };
}
