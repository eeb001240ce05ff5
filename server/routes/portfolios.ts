/*
 * Serves the portfolios of the signed-in user, with their transactions, backups and transfers
 * between portfolios. Handlers for one portfolio look it up with `own`, under the caller's
 * account. Those that alter transactions build a complete new list and hand it to
 * `changeTransactions`, naming the coin whose quantity must not fall below zero where that
 * matters. Transfers go through `move`, which changes two portfolios and undoes the first change
 * if the second is refused.
 */
import type {FastifyInstance} from 'fastify';
import type {ApiFolio, Folio, WireTransaction} from '#/types/folio';
import {signedIn, type Call} from '../call';
import {unpack, unpackOld, type OldBackup} from '../data/portfolios/backup';
import {
  addFolio,
  changeTransactions,
  folioOf,
  foliosOf,
  nextId,
  readTransaction,
  setFolios,
  type StoredFolio,
} from '../data/portfolios/portfolios';
import {Refusal} from '../refusal';
import type {World} from '../world';

type Receiver = {trevanoId: number};

export function portfolioRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang/trevano';
  const ok = {ok: true};
  // The id comes from the path unless one is given. Transfers pass the receiver's id from the
  // body, so both ends are looked up under the same signed-in account.
  const own = (call: Call, id: unknown = call.params.id) => folioOf(world, signedIn(world, call), Number(id));
  const transactionIn = ({transactions}: StoredFolio, {params}: Call) => {
    // Only the given portfolio is searched, so the id of a transaction held in another one ends in
    // 404.
    const transaction = transactions.find(({id}) => id === Number(params.transaction));
    if (!transaction) throw new Refusal(404, 'error.not_found');
    return transaction;
  };
  /** Moves transactions of one coin to another portfolio; both must still hold 0 or more of it. */
  const move = (from: StoredFolio, to: StoredFolio, coinId: number, moves: (id: number) => boolean) => {
    const moved = from.transactions.filter(({id}) => moves(id));
    const before = from.transactions;
    const rest = before.filter(({id}) => !moves(id));
    // The giver changes first. If it refuses, the receiver has not been touched and there is
    // nothing to undo. With 3 bought and 2 sold, moving only the purchase would leave -2 and stops
    // here.
    changeTransactions(world, from, rest, [coinId]);
    try {
      // The receiver's list is read only now, after the giver has changed, so a move into the same
      // portfolio puts the transactions at its end instead of doubling them.
      changeTransactions(world, to, [...to.transactions, ...moved], [coinId]);
    } catch (error) {
      // The giver gets its former list back before the error goes on to the caller; otherwise the
      // moved transactions would be in neither portfolio.
      changeTransactions(world, from, before);
      throw error;
    }
  };

  app.get(`${root}/`, (call: Call): ApiFolio[] => foliosOf(world, signedIn(world, call)));
  app.post(`${root}/`, (call: Call<{name?: string}>): ApiFolio =>
    addFolio(world, signedIn(world, call), call.body.name || 'Trevano'),
  );

  app.post(`${root}/backup/unpack/`, (call: Call<Folio[]>): ApiFolio[] => {
    if (!Array.isArray(call.body)) throw new Refusal(400, 'error.empty');
    return unpack(world, signedIn(world, call), call.body, call.query.recreate === 'true');
  });
  app.post(`${root}/backup/unpack/old-format/`, (call: Call<OldBackup>): ApiFolio[] =>
    unpackOld(world, signedIn(world, call), call.body),
  );

  app.put(`${root}/:id/`, (call: Call<{name?: string}>) => {
    Object.assign(own(call), {name: call.body.name || 'Trevano', updatedAt: world.seconds()});
    return ok;
  });
  app.delete(`${root}/:id/`, (call: Call) => {
    const userId = signedIn(world, call);
    const folio = own(call);
    // The portfolio is recognised by identity, not by id, which relies on `own` and `foliosOf`
    // handing out the same stored objects.
    setFolios(
      world,
      userId,
      foliosOf(world, userId).filter(each => each !== folio),
    );
    return ok;
  });
  app.put(`${root}/:id/main/`, (call: Call) => {
    const main = own(call);
    // One pass sets the flag on the chosen portfolio and clears it on the others, so two can't be
    // main at once.
    foliosOf(world, signedIn(world, call)).forEach(folio => {
      folio.main = folio === main;
    });
    return ok;
  });
  app.put(`${root}/:id/reset/`, (call: Call) => {
    changeTransactions(world, own(call), []);
    return ok;
  });

  app.post(`${root}/:id/coins/:coin/`, (call: Call<WireTransaction[]>): ApiFolio => {
    const folio = own(call);
    const coinId = Number(call.params.coin);
    // `flat` lets the body be one transaction or a list. The id and coin stand after the spread,
    // so the server's own values win over those in what was read.
    const added = [call.body].flat().map(sent => ({...readTransaction(sent), id: nextId(world), coinId}));
    // The whole batch goes in with one call, so a purchase of 3 and a sale of 2 that depends on it
    // can be sent together.
    changeTransactions(world, folio, [...folio.transactions, ...added], [coinId]);
    return folio;
  });
  app.put(`${root}/:id/coins/:coin/`, (call: Call<Receiver>) => {
    const [from, coinId] = [own(call), Number(call.params.coin)];
    // `move` tests transactions by id alone, so the ids of this coin are collected beforehand.
    const ids = new Set(from.transactions.filter(each => each.coinId === coinId).map(({id}) => id));
    move(from, own(call, call.body.trevanoId), coinId, id => ids.has(id));
    return ok;
  });
  app.delete(`${root}/:id/coins/:coin/`, (call: Call) => {
    const folio = own(call);
    const rest = folio.transactions.filter(({coinId}) => coinId !== Number(call.params.coin));
    changeTransactions(world, folio, rest);
    return ok;
  });

  app.put(`${root}/:id/transactions/:transaction/`, (call: Call<WireTransaction>) => {
    const folio = own(call);
    const old = transactionIn(folio, call);
    // Id and coin are taken from the old transaction: an edit can't turn it into one of another
    // coin, and checking `old.coinId` is enough.
    const edited = {...readTransaction(call.body), id: old.id, coinId: old.coinId};
    const all = folio.transactions.map(each => (each === old ? edited : each));
    changeTransactions(world, folio, all, [old.coinId]);
    return ok;
  });
  app.delete(`${root}/:id/transactions/:transaction/`, (call: Call) => {
    const folio = own(call);
    const gone = transactionIn(folio, call);
    changeTransactions(
      world,
      folio,
      folio.transactions.filter(each => each !== gone),
    );
    return ok;
  });
  app.put(`${root}/:id/transactions/:transaction/transfer/`, (call: Call<Receiver>) => {
    const from = own(call);
    const {id, coinId} = transactionIn(from, call);
    move(from, own(call, call.body.trevanoId), coinId, each => each === id);
    return ok;
  });
}
