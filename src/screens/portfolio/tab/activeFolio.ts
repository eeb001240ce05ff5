import {sameId} from '#/model/ids';
import type {Folio, FolioId} from '#/types/folio';

const has = (list: Folio[], id: FolioId | null | undefined) => list.some(folio => sameId(folio.id, id));
const mainId = (list: Folio[]) => list.find(({main}) => main)?.id;

type Lists = {before: Folio[]; now: Folio[]; active: FolioId | null; isCreating: boolean};

/**
 * The portfolio to show after the list has changed: one that the user has just made, else another main one, and the
 * main one also when the active one is gone.
 */
export function activeAfter({before, now, active, isCreating}: Lists): FolioId | null {
  const made = isCreating && now.length > before.length ? now.find(({id}) => !has(before, id)) : undefined;
  if (made) return made.id;
  const main = mainId(now) ?? null;
  return has(now, active) && sameId(main, mainId(before)) ? active : main;
}
