import {apiTransactionFormat} from '#/model/apiFolio';
import type {Folio, FolioTransaction} from '#/types/folio';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {foliosOf, nextId, readTransaction, setFolios, type StoredFolio} from './portfolios';

/** The portfolios that an app or its backup file holds, in the account's form. */
function stored(world: World, {id, main, name, createdAt, updatedAt, folio_coins}: Folio, keepsId: boolean) {
  const transactions = Object.entries(folio_coins ?? {}).flatMap(([coinId, {purchases}]) =>
    apiTransactionFormat(purchases).map(transaction => ({
      ...readTransaction(transaction),
      id: nextId(world),
      coinId: Number(coinId),
    })),
  );
  const folio: StoredFolio = {
    id: keepsId ? Number(id) : nextId(world),
    main,
    name,
    createdAt: Math.floor((createdAt || world.now()) / 1000),
    updatedAt: Math.floor((updatedAt || world.now()) / 1000),
    transactions,
  };
  return folio;
}

/** Makes the account hold exactly these portfolios. Those that it knows keep their ids, unless all are made anew. */
export function unpack(world: World, userId: number, folios: Folio[], recreate: boolean) {
  const known = new Set(foliosOf(world, userId).map(({id}) => id));
  const list = folios.map(folio => stored(world, folio, !recreate && known.has(Number(folio.id))));
  setFolios(world, userId, list);
  return list;
}

/** An old backup: the coins of one portfolio. */
export type OldBackup = {
  clientCoins?: {
    coinId: number;
    createDate: number;
    purchases?: FolioTransaction[];
    d?: FolioTransaction[];
  }[];
};

/** Adds the coins of an old backup as a portfolio of their own. */
export function unpackOld(world: World, userId: number, {clientCoins}: OldBackup) {
  if (!Array.isArray(clientCoins)) throw new Refusal(400, 'error.empty');
  const coins = clientCoins.map(({coinId, createDate, purchases, d}) => [
    coinId,
    {created: createDate, purchases: purchases?.length ? purchases : (d ?? [])},
  ]);
  const folio: Folio = {
    id: '',
    main: false,
    name: 'Backup',
    createdAt: world.now(),
    updatedAt: world.now(),
    folio_coins: Object.fromEntries(coins),
  };
  const list = [...foliosOf(world, userId), stored(world, folio, false)];
  setFolios(world, userId, list);
  return list;
}
