import {sha256} from '@noble/hashes/sha2.js';
import {utf8ToBytes} from '@noble/hashes/utils.js';
import {httpRequest} from '#/client/httpRequest';
import {utils} from '#/utils';
import type {BackupRecord, FolioBackupFile} from './backupFile';

export type AuthCallbacks = {failureCallback: (reason: unknown) => void; successCallback: () => void};

/** A service in which the user keeps copies. None of its functions throws. */
export type CloudClient = {
  /**
   * Asks the user for access, which he may give when this has ended long ago. When the page is just closed, neither
   * callback is called.
   */
  auth: (callbacks: AuthCallbacks) => Promise<void>;
  /** The copies, newest first, or null when they can't be had. Access that has ended calls `switchOff`. */
  list: (switchOff: () => void) => Promise<FolioBackupFile[] | null>;
  upload: (record: BackupRecord) => Promise<boolean>;
  /** The text of a copy; null when it can't be had. */
  download: (id: string) => Promise<string | null>;
  remove: (items: FolioBackupFile[]) => Promise<boolean>;
};

type Answer = {ok: boolean; status: number | null; text: string};
/** The call wasn't made, since the token can't be had now; the access itself may be good. */
export const notSent: Answer = {ok: false, status: null, text: ''};
type Request = {method: 'GET' | 'POST' | 'DELETE'; headers?: Record<string, string>; body?: string};

/** A copy may be large, and a phone's way out slow. */
const TIME_LIMIT = 60_000;

/** Calls a service, without anything that our own servers get; a failure is an answer too. */
export async function callCloud(url: string, request: Request): Promise<Answer> {
  const handle = new AbortController();
  const timer = setTimeout(() => handle.abort(), TIME_LIMIT);
  const {ok, status, text} = await httpRequest({url, ...request, signal: handle.signal});
  clearTimeout(timer);
  return {ok, status, text};
}

/** The record that an answer holds; empty when it holds none. */
export function recordIn<T extends object>({text}: Answer): Partial<T> {
  try {
    return (JSON.parse(text) as T | null) ?? {};
  } catch {
    return {};
  }
}

export const form = (fields: Record<string, string>) => ({
  method: 'POST' as const,
  headers: {'Content-Type': 'application/x-www-form-urlencoded'},
  body: new URLSearchParams(fields).toString(),
});

/** Proves that who asks for the token is who has asked for the access (RFC 7636, "S256"). */
export function newHashes() {
  const verifier = utils.generateUID() + utils.generateUID();
  const hash = btoa(String.fromCharCode(...sha256(utf8ToBytes(verifier))));
  return {verifier, challenge: hash.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '')};
}

/** The code that a link brings back; null when the user has refused. */
export const codeIn = (link: string) => new URL(link).searchParams.get('code');
