/** The places at which another row stands now. Rows below the former end have come under no finger. */
export const movedRows = (before: string[], now: string[]): ReadonlySet<number> =>
  new Set(now.flatMap((key, place) => (place < before.length && before[place] !== key ? place : [])));
