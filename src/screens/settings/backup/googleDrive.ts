/*
 * Keeps backups in Google Drive and offers this as a CloudClient. googleAuth asks for access and
 * stores a refresh token; accessToken later turns that into short-lived access tokens, held in the
 * module's shared access variable. List, upload, download and deletion go through send, which adds
 * the token and tries once more after a 401. A status of 401 that remains tells the list that
 * access has ended, while a null status means just that nothing was sent.
 */
import {AppConstants} from '#/constants/AppConstants';
import {askForAccess} from '#/platform/exchange/askForAccess';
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

// The copies lie in the folder that Google Drive keeps for this app alone: the app sees none of the user's other files.

const {consentPage, tokens, api} = settings.google;
/**
 * Used both as the space to list and as the parent of new files; the two must agree, or uploads
 * wouldn't show up in the list.
 */
const FOLDER = 'appDataFolder';
const SCOPE = 'https://www.googleapis.com/auth/drive.appdata';
/** Gives a new access token whenever the last one has ended. */
const REFRESH_TOKEN = 'google_drive_token';

const clientId = () => AppConstants.googleBackup.client_id[utils.getPlatform()];
/**
 * The client id with its dotted parts reversed serves as the link scheme: "a.b.c" gives
 * "c.b.a:/backup". Both the consent request and the token request must carry the same address.
 */
const wayBack = () => `${clientId().split('.').reverse().join('.')}:/backup`;

type Tokens = {access_token: string; refresh_token: string; expires_in: number};
/**
 * Lives in memory alone, so after a restart the first call fetches a new token with the stored
 * refresh token.
 */
let access = {token: '', until: 0};

function keepAccess({access_token = '', expires_in = 0}: Partial<Tokens>) {
  // A minute earlier than it ends, so that none ends on its way.
  access = {token: access_token, until: Date.now() + (expires_in - 60) * 1000};
  return access_token;
}

/** The access token; null when the user has taken the access back, and empty when it can't be had now. */
async function accessToken() {
  if (access.token && Date.now() < access.until) return access.token;
  const refresh_token = await utils.readSecret(REFRESH_TOKEN);
  if (!refresh_token) return null;
  const fields = {client_id: clientId(), grant_type: 'refresh_token', refresh_token};
  const answer = await callCloud(tokens, form(fields));
  // These two statuses mean that the refresh token is refused. Other failures, such as no network,
  // give an empty token, and the service stays on.
  return answer.status === 400 || answer.status === 401 ? null : keepAccess(recordIn<Tokens>(answer));
}

async function googleAuth({failureCallback, successCallback}: AuthCallbacks) {
  try {
    // The verifier needs no storage here, since the same call waits for the link and then uses it.
    const {verifier, challenge} = newHashes();
    const query = new URLSearchParams({
      client_id: clientId(),
      redirect_uri: wayBack(),
      response_type: 'code',
      scope: SCOPE,
      code_challenge: challenge,
      code_challenge_method: 'S256',
    });
    const link = await askForAccess(`${consentPage}?${query}`, wayBack());
    // The page was closed without an answer, so neither callback is called.
    if (!link) return;
    const code = codeIn(link);
    if (!code) return failureCallback('refused');
    const fields = {
      client_id: clientId(),
      grant_type: 'authorization_code',
      code,
      code_verifier: verifier,
      redirect_uri: wayBack(),
    };
    const given = recordIn<Tokens>(await callCloud(tokens, form(fields)));
    // Both are needed: without the refresh token, access would end together with this first access
    // token.
    if (!given.access_token || !given.refresh_token) return failureCallback('no token');
    await utils.writeSecret(REFRESH_TOKEN, given.refresh_token);
    keepAccess(given);
  } catch (error) {
    return failureCallback(error);
  }
  // Outside the try, so that an error in this callback isn't reported as failed access.
  successCallback();
}

type Request = {method: 'GET' | 'POST' | 'DELETE'; path: string; type?: string; body?: string};

async function trySending({method, path, type, body}: Request) {
  // Secret storage that fails to read counts as "not now", not as access taken back.
  const token = await accessToken().catch(() => '');
  // Nothing was sent, but the status is set to 401 so that getListGoogle calls switchOff.
  if (token === null) return {...notSent, status: 401};
  if (!token) return notSent;
  const key = AppConstants.googleBackup.current_key[utils.getPlatform()];
  // A path with a query, such as one ending in "?alt=media", gets "&key=", and the bare path of a
  // deletion gets "?key=". Without a key for the platform the path stays as it is.
  const url = api + path + (key ? `${path.includes('?') ? '&' : '?'}key=${key}` : '');
  const headers = {Authorization: `Bearer ${token}`, ...(type && {'Content-Type': type})};
  return callCloud(url, {method, headers, body});
}

async function send(request: Request) {
  const answer = await trySending(request);
  // Another try makes sense only while a token is held in memory. Its answer is returned whatever
  // it is, so a lasting 401 can't loop.
  if (answer.status !== 401 || !access.token) return answer;
  // The token has ended before its time, or by another clock.
  access = {token: '', until: 0};
  return trySending(request);
}

async function getListGoogle(switchOff: () => void) {
  // Google sorts, newest first, so the files keep the order of the answer.
  const query = `spaces=${FOLDER}&orderBy=createdTime%20desc&pageSize=1000&fields=files(id,name)`;
  const answer = await send({method: 'GET', path: `/drive/v3/files?${query}`});
  if (answer.status === 401) switchOff();
  return answer.ok ? (recordIn<{files: FolioBackupFile[]}>(answer).files ?? []) : null;
}

const uploadFileGoogle: CloudClient['upload'] = async ({backup, name}) => {
  const mark = utils.generateUID();
  // Two JSON parts in the order that a multipart upload demands: first the file's name and folder,
  // then its content. The mark that opens each part must equal the boundary in the content type,
  // and the last one ends with two more dashes.
  const parts = [{name, parents: [FOLDER]}, backup].map(
    part => `--${mark}\r\nContent-Type: application/json; charset=UTF-8\r\n\r\n${JSON.stringify(part)}\r\n`,
  );
  const answer = await send({
    method: 'POST',
    path: '/upload/drive/v3/files?uploadType=multipart',
    type: `multipart/related; boundary=${mark}`,
    body: `${parts.join('')}--${mark}--`,
  });
  return answer.ok;
};

const fileAt = (id: string) => `/drive/v3/files/${encodeURIComponent(id)}`;

async function downLoadFileGoogle(id: string) {
  const {ok, text} = await send({method: 'GET', path: `${fileAt(id)}?alt=media`});
  return ok ? text : null;
}

async function deleteFileGoogle(items: FolioBackupFile[]) {
  // A failure doesn't stop the loop: the remaining copies are still deleted, and the result is
  // false.
  let areGone = true;
  // One after another: Google refuses many at once.
  for (const {id} of items) {
    const {ok, status} = await send({method: 'DELETE', path: fileAt(id)});
    // What another device has deleted is gone too.
    areGone &&= ok || status === 404;
  }
  return areGone;
}

export const googleDrive: CloudClient = {
  auth: googleAuth,
  list: getListGoogle,
  upload: uploadFileGoogle,
  download: downLoadFileGoogle,
  remove: deleteFileGoogle,
};
