type Id = string | number | null | undefined;

/** Whether two ids name the same record: an integer and its decimal text do. No id names none. */
export const sameId = (a: Id, b: Id) => a != null && b != null && String(a) === String(b);
