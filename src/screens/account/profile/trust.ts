import type {Trust} from '#/types/comments';

/** What a press on "I trust" (1) or "I don't trust" (0) makes of the reader's mark: the same one again takes it back. */
export function afterPress(current: Trust, pressed: 0 | 1): {trust: Trust; Action: string} {
  if (pressed !== current) return {trust: pressed, Action: pressed ? 'Grant trust' : 'Grant untrust'};
  return {trust: -1, Action: current ? 'Revoke trust' : 'Revoke untrust'};
}
