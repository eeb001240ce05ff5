import {deviceFacts} from '#/platform/device/deviceFacts';
import type {Folio, FolioCoins} from '#/types/folio';

/** A copy in the user's cloud; its name tells when and on which device it was made. */
export type FolioBackupFile = {id: string; name: string};

export type BackupRecord = {backup: Folio[]; name: string};

/** What a file holds: the portfolios, or in the older form (0) the coins of the only one. */
export type ParsedBackup =
  {type: 1; parsed: unknown[]; unparsed: unknown} | {type: 0; parsed: FolioCoins; unparsed: unknown};

const two = (part: number) => String(part).padStart(2, '0');

const localTime = (time: Date) =>
  `${time.getFullYear()}-${two(time.getMonth() + 1)}-${two(time.getDate())}T` +
  [time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join(':');

export async function createBackup(backup: Folio[]): Promise<BackupRecord> {
  const device = [deviceFacts.brand(), deviceFacts.model()].filter(Boolean).join(' ');
  return {backup, name: `${localTime(new Date())}&${device}`};
}

/** The time and the device, as a list shows them. */
export function linesOf(name: string): [string, string] {
  const parts = name.split('&');
  return parts.length === 2 ? [parts[0], parts[1]] : [name.replaceAll('&', ','), ''];
}

type OldTransaction = {id: number | string} & Record<string, unknown>;
type OldCoin = {coinId: number; createDate: number; purchases?: OldTransaction[]; d?: OldTransaction[]};

const fromOldCoin = (coin: OldCoin) => {
  if (typeof coin !== 'object') throw new Error('Not a coin');
  const {coinId, createDate, purchases, d} = coin;
  const transactions = Array.isArray(purchases) && purchases.length ? purchases : (d ?? []);
  // It knew no sales.
  const converted = transactions.map(({id, ...rest}) => ({...rest, uid: id, sale: false}));
  return [coinId, {created: createDate, purchases: converted}];
};

/** Reads a copy; null when there is nothing that can be read. */
export function parseBackup(text?: string | null): ParsedBackup | null {
  try {
    const unparsed = JSON.parse(text || 'null');
    if (unparsed === null) return null;
    if (!Object.hasOwn(unparsed, 'clientCoins')) {
      const parsed = typeof unparsed === 'object' ? Object.values(unparsed) : [];
      return {type: 1, parsed, unparsed};
    }
    const coins = (unparsed.clientCoins as OldCoin[]).map(fromOldCoin);
    return {type: 0, parsed: Object.fromEntries(coins), unparsed};
  } catch {
    return null;
  }
}
