import type {Specialization} from '#/types/init';

/** How many can be picked; the search of authors takes all. */
export const limits = {main: 1, secondary: 2, selvar: Infinity} as const;

/** The picks after a tap. A full list gives up its last one; those that a search hides stay. */
export function toggle(picked: number[], id: number, limit: number) {
  if (picked.includes(id)) return picked.filter(held => held !== id);
  const kept = picked.length < limit ? picked : picked.slice(0, limit - 1);
  return [...new Set([...kept, id])];
}

export type SpecRow = {id: number; text: string};

/** The fields of work that a search finds, in the order of their names; nameless ones come last. */
export function rowsOf(specializations: Specialization[], language: string, search: string): SpecRow[] {
  const wanted = search.toLowerCase();
  const nameOf = ({name}: Specialization) => name?.[language.toLowerCase()] ?? '';
  return specializations
    .map(spec => ({id: spec.id, text: nameOf(spec)}))
    .filter(({text}) => text.toLowerCase().includes(wanted))
    .sort((a, b) => Number(!a.text) - Number(!b.text) || (a.text < b.text ? -1 : Number(a.text > b.text)));
}
