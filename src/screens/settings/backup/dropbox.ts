/*
 * Keeps backups in a Dropbox folder through the HTTP API and offers this as a CloudClient. Access
 * comes in two halves: dropboxAuth stores a verifier and opens the consent page outside the app,
 * then the link that leads back starts processToken, which trades its code and the stored verifier
 * for a token in secret storage. Later calls on the copies read that token in send and go through
 * callCloud, so a failed call comes back as an answer, which the functions turn into null or
 * false.
 */
import {AppConstants} from '#/constants/AppConstants';
import {openOutside} from '#/platform/exchange/inAppBrowser';
import {onLaterLink} from '#/platform/exchange/incomingLinks';
import {settings} from '#/settings';
import {utils} from '#/utils';
import type {FolioBackupFile} from './backupFile';
import {
  callCloud,
  codeIn,
  form,
  newHashes,
  notSent,
  recordIn,
  type AuthCallbacks,
  type CloudClient,
} from './cloud';

const {website, api, content} = settings.dropbox;
const {client_id, app_secret, redirect_uri} = AppConstants.dropbox_backup;

const VERIFIER = 'dropbox_code_verifier';
const CHALLENGE = 'dropbox_code_challenge';
const TOKEN = 'dropbox_token';
const FOLDER = '/Backup/';

/**
 * The verifier stays on the device until processToken reads it, and just the challenge made from
 * it goes to the consent page. A new call overwrites both, so a code from an earlier page no
 * longer fits the stored verifier.
 */
async function generateHashes() {
  const {verifier, challenge} = newHashes();
  await utils.writeSecret(VERIFIER, verifier);
  await utils.writeSecret(CHALLENGE, challenge);
  return challenge;
}

async function getToken(code: string, code_verifier: string) {
  const request = form({code, grant_type: 'authorization_code', code_verifier, redirect_uri});
  // HTTP Basic form: id and secret joined by a colon, then in Base64, so "ab" and "cd" would give
  // "Basic YWI6Y2Q=".
  const Authorization = `Basic ${btoa(`${client_id}:${app_secret}`)}`;
  const answer = await callCloud(`${api}/oauth2/token/`, {
    ...request,
    headers: {...request.headers, Authorization},
  });
  // Undefined when the answer holds no token, as with a refusal or a failed call; processToken
  // reports that as a failure.
  return recordIn<{access_token: string}>(answer).access_token;
}

/** The page has led back into the app. */
async function processToken(link: string, {failureCallback, successCallback}: AuthCallbacks) {
  try {
    const code = codeIn(link);
    if (!code) return failureCallback('no url');
    const verifier = await utils.readSecret(VERIFIER);
    // The challenge is merely checked for presence here; the exchange itself sends the verifier.
    if (!verifier || !(await utils.readSecret(CHALLENGE))) return failureCallback('No hashes');
    const token = await getToken(code, verifier);
    if (!token) return failureCallback('no token error');
    // Stored before success is told, so that a listing started by the callback already finds the
    // token.
    await utils.writeSecret(TOKEN, token);
  } catch (error) {
    return failureCallback(error);
  }
  // Outside the try, so that an error thrown by this callback isn't reported as failed access
  // after the token was stored.
  successCallback();
}

/** Ends the waiting for the way back from the page that was opened last. */
let stopWaiting = () => {};

async function dropboxAuth(callbacks: AuthCallbacks) {
  try {
    const query = [
      `client_id=${client_id}`,
      'response_type=code',
      `code_challenge=${await generateHashes()}`,
      'code_challenge_method=S256',
      // Dropbox knows it letter for letter.
      `redirect_uri=${redirect_uri}`,
    ].join('&');
    // One page at a time is waited for: a second attempt drops the listener of the first, whose
    // callbacks then stay silent.
    stopWaiting();
    // Registered before the page opens, so the way back can't be missed. Links that lead elsewhere
    // are ignored and the waiting goes on; the first fitting one ends it, so its code is used
    // once.
    stopWaiting = onLaterLink(link => {
      if (!link.startsWith(redirect_uri)) return;
      stopWaiting();
      void processToken(link, callbacks);
    });
    await openOutside(`${website}/oauth2/authorize?${query}`);
  } catch (error) {
    callbacks.failureCallback(error);
  }
}

/** Headers take only ASCII, and a device may have any name. */
const argument = (fields: object) =>
  JSON.stringify(fields).replace(
    /[\u007f-\uffff]/g,
    char => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

async function send(url: string, headers: Record<string, string>, body?: string) {
  const token = await utils.safeExec(() => utils.readSecret(TOKEN));
  // This answer has a null status, not 401, so getListDropbox gives null without switching the
  // service off.
  if (token === null) return notSent;
  return callCloud(url, {method: 'POST', headers: {Authorization: `Bearer ${token}`, ...headers}, body});
}

/**
 * For calls whose arguments are the JSON body. Upload and download use the content host and carry
 * theirs in a header instead, since the body there belongs to the file.
 */
const ask = (path: string, fields: object) =>
  send(api + path, {'Content-Type': 'application/json'}, JSON.stringify(fields));

type Entry = FolioBackupFile & {client_modified: string};

async function getListDropbox(switchOff: () => void): Promise<FolioBackupFile[] | null> {
  const answer = await ask('/2/files/list_folder', {path: FOLDER});
  // No return here: the answer isn't ok, so the function still ends with null below.
  if (answer.status === 401) switchOff();
  // Before the first copy there is no folder.
  if (answer.status === 409) return [];
  const {entries = []} = recordIn<{entries: Entry[]}>(answer);
  // Sorts a copy by the later time first, and drops the time, since callers need just id and name.
  // A failed call gives null, which differs from an empty folder.
  return answer.ok
    ? [...entries]
        .sort((a, b) => Date.parse(b.client_modified) - Date.parse(a.client_modified))
        .map(({id, name}) => ({id, name}))
    : null;
}

const uploadFileDropbox: CloudClient['upload'] = async ({backup, name}) => {
  // Some models have a "/" in their names: it would make a folder.
  const path = FOLDER + name.replaceAll('/', '-');
  const headers = {'Content-Type': 'application/octet-stream', 'Dropbox-API-Arg': argument({path})};
  return (await send(`${content}/2/files/upload`, headers, JSON.stringify(backup))).ok;
};

async function downLoadFileDropbox(id: string) {
  // Dropbox takes a file's id wherever it takes a path, so a copy is found by the id from the
  // list.
  const headers = {'Content-Type': 'text/plain', 'Dropbox-API-Arg': argument({path: id})};
  const {ok, text} = await send(`${content}/2/files/download`, headers, '');
  return ok ? text : null;
}

/**
 * Serves both answers to a deletion: one that is complete at once, with entries, and one that just
 * names a job to be asked about.
 */
type Job = {'.tag': string; async_job_id?: string; entries?: {'.tag': string}[]};

/**
 * With 1.5 seconds between looks, ten looks make nine pauses: 13.5 seconds plus the time of the
 * calls.
 */
const CHECKS = 10;

/** Whether the files are gone, or will be: after ten looks at the job it is left to itself. */
async function isDeleteJobDone(async_job_id: string, attempt = 1): Promise<boolean> {
  const answer = await ask('/2/files/delete_batch/check', {async_job_id});
  const job = recordIn<Job>(answer);
  // A failed look has no tag, so it ends the waiting here with false.
  if (job['.tag'] !== 'in_progress') return answer.ok && hasDeleted(job);
  if (attempt === CHECKS) return true;
  await utils.asyncDelay(1500);
  return isDeleteJobDone(async_job_id, attempt + 1);
}

/**
 * One failed entry makes the whole result false, even if the other files are gone. Without entries
 * a complete job counts as done.
 */
const hasDeleted = ({'.tag': tag, entries = []}: Partial<Job>) =>
  tag === 'complete' && entries.every(entry => entry['.tag'] !== 'failure');

async function deleteFileDropbox(items: FolioBackupFile[]) {
  const answer = await ask('/2/files/delete_batch', {entries: items.map(({id}) => ({path: id}))});
  const job = recordIn<Job>(answer);
  if (!answer.ok) return false;
  return job.async_job_id ? isDeleteJobDone(job.async_job_id) : hasDeleted(job);
}

export const dropbox: CloudClient = {
  auth: dropboxAuth,
  list: getListDropbox,
  upload: uploadFileDropbox,
  download: downLoadFileDropbox,
  remove: deleteFileDropbox,
};
