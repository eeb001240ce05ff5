import {documents} from '#/platform/storage/documents';
import {deviceFacts} from '#/platform/device/deviceFacts';
import {getVersion, isDebug} from '#/platform/device/build';
import {store} from '#/store/store';
import type {ApiResponse, SentRequest} from '#/types/api';
import {getAnalyticsDeviceToken, getLang} from '../storeNow';
import {toBase64} from './base64';
import {maskSecrets} from '../account/mask';
import {safeExec} from '../app/safeExec';

const LOG_FILE = 'api_logs/logs.txt';
const MOST_BYTES = 5 * 1048576;

type ApiRecord = SentRequest | ApiResponse<unknown>;
type LogEntry = {data: ApiRecord; api: true; stripData?: boolean} | {data: string; api?: false};

const hasContent = (data: unknown) =>
  Boolean(data) && (typeof data !== 'object' || Object.keys(data as object).length > 0);

function textOf(entry: LogEntry) {
  if (!entry.api) return entry.data;
  const {data, stripData} = entry;
  const record = stripData ? {...data, data: hasContent(data.data)} : data;
  return JSON.stringify(maskSecrets(record), null, 2);
}

/** Appends an entry to the log file. It never disturbs its caller. */
export const logger = (entry: LogEntry) =>
  safeExec(() => {
    const {app_state} = store.getState().app;
    const head = `\nApp state: ${app_state}\n${new Date()}:\n`;
    return documents.append(LOG_FILE, `${head}${textOf(entry)}\n\n\n`);
  });

/** What the support team needs to know about the device; a fact that can't be read is null. */
export async function getDeviceInfo() {
  const {push_token, is_migrated} = store.getState().app;
  const facts: [label: string, read: () => unknown][] = [
    ['Device', deviceFacts.device],
    ['Brand', deviceFacts.brand],
    ['Model', deviceFacts.model],
    ['OS', deviceFacts.system],
    ['OsVersion', deviceFacts.systemVersion],
    ['Build', deviceFacts.buildNumber],
    ['Version', getVersion],
    ['First install time', deviceFacts.firstInstallTime],
    ['Analytics device token', getAnalyticsDeviceToken],
    ['Push token', () => push_token],
    ['Is Quorvin4 migrated', () => is_migrated],
    ['Language', getLang],
  ];
  let text = 'Device stats: \n';
  for (const [label, read] of facts) text += `${label}: ${(await safeExec(read)) ?? null}\n`;
  return text;
}

export const appendLogsInfo = async () => logger({data: await getDeviceInfo()});

/** The whole file with fresh device facts, as base64; empty when there is none. */
export async function getLogsData() {
  await appendLogsInfo();
  return (
    (await safeExec(async () => toBase64(new TextEncoder().encode(await documents.read(LOG_FILE))))) ?? ''
  );
}

export const deleteLogs = () => safeExec(() => documents.remove(LOG_FILE));

/** A log that has grown too long is deleted whole; debug builds keep theirs. */
export async function cleanupLogs() {
  if (!isDebug() && ((await safeExec(() => documents.size(LOG_FILE))) ?? 0) >= MOST_BYTES) await deleteLogs();
}
