import isEqual from 'fast-deep-equal';
import {documents, type FileEntry} from '#/platform/storage/documents';
import {generateUID} from '#/platform/running/generateUID';
import {inTurn} from '#/platform/running/inTurn';
import {asyncDelay} from '#/platform/running/timing';
import {selvarPostActionRequestAction} from '#/store/slices/selvar';
import {persistor, store} from '#/store/store';
import {spokenText} from '#/translations/spoken';
import type {OwnPost, PostDraft} from '#/types/selvar';
import {uniqueById} from '../numbers/lists';
import {getUserId} from '../storeNow';
import {readJson, step, writeJson} from '../files/fileCache';
import {currentSeconds} from '../texts/dates';
import {informUser} from '../texts/informUser';
import {readNotes, writeNotes} from './draftNotes';
import {
  appPost2apiPost,
  isOut,
  object2array,
  serverDateToTimestamp,
  serverPostParams2appParams,
} from './postModel';
import {printOf, withServerCopy, wordsIn} from './serverCopy';

const DRAFTS = 'selvar_drafts';
const fileOf = (uid: string) => `${DRAFTS}/${step(uid)}.json`;

/** Bytes. */
const LARGE = 200_000;
/** So many drafts are read before they are noted: whoever leaves in the middle must not begin anew. */
const SOME = 10;

/** A damaged file fails like a missing one. */
async function read(uid: string): Promise<PostDraft> {
  const draft = await readJson<PostDraft | null>(fileOf(uid));
  if (!draft || typeof draft !== 'object') throw new Error(`No draft: ${uid}`);
  const blocks = object2array(draft.blocks).filter(block => block?.type);
  // Until it is changed here, it says what the server's copy says.
  const known = draft.unsent === false ? {serverWords: wordsIn(blocks)} : {};
  return {...known, ...draft, blocks};
}

/** What lists say of a draft. `isDue`: the server lacks something of it, and there is enough for it to take. */
export type DraftListEntry = {id: string; serverId: number | null; title: string; isDue: boolean} & Required<
  Pick<PostDraft, 'spam' | 'draft' | 'active' | 'updatedAt'>
> &
  Pick<PostDraft, 'unsent' | 'owner' | 'readCopies'>;

function entryOf(uid: string, draft: PostDraft, modifiedAt: number): DraftListEntry {
  const {id, unsent = !id, blocks} = draft;
  const {title, announcement} = appPost2apiPost(blocks);
  return {
    id: uid,
    serverId: id,
    spam: Boolean(draft.spam),
    draft: Boolean(draft.draft),
    active: Boolean(draft.active),
    title: String(title || 'No title'),
    updatedAt: draft.updatedAt || modifiedAt,
    unsent: draft.unsent,
    owner: draft.owner,
    readCopies: draft.readCopies,
    isDue: unsent && Boolean(title && (announcement || !id)),
  };
}

/** What this run knows of the drafts: a file is read only when nothing is noted of it. */
const entries = new Map<string, DraftListEntry>();
let recalled: Promise<void> | undefined;
const uidOf = (name: string) => name.replace(/\.json$/, '');

async function recall(files: FileEntry[]) {
  const notes = await readNotes<DraftListEntry>(files);
  for (const entry of notes) if (!entries.has(entry.id)) entries.set(entry.id, entry);
}

/** When this run has written a draft, by the clock that nobody sets back. */
const writtenAt = new Map<string, number>();

async function write(uid: string, draft: PostDraft) {
  await writeJson(fileOf(uid), draft);
  entries.set(uid, entryOf(uid, draft, currentSeconds()));
}

async function remove(uid: string) {
  await documents.remove(fileOf(uid));
  entries.delete(uid);
}

// Drafts are written in turn, so that a synchronisation knows which ones there are until it has ended.
const turn = inTurn();

/** The server posts that the user has deleted in this run, by their id: an answer on its way may still list them. */
const deleted = new Set<string>();

const isOf = ({serverId}: DraftListEntry, id: unknown) => Boolean(id) && String(serverId) === String(id);

/** A post may come back from the server before its draft here has got its id. The author's draft is the one to stay. */
async function removeCopy(uid: string, {id}: PostDraft) {
  const copy = [...entries.values()].find(each => each.id !== uid && isOf(each, id) && each.unsent === false);
  if (copy) await remove(copy.id);
}

const listeners = new Set<() => void>();

/** Tells when an author has written or deleted a draft here. Returns what ends this. */
export function onDraftsChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const tellChange = () => listeners.forEach(listener => listener());

type Access = {set: false; uid: string} | {set: true; uid?: string; data: PostDraft};

/** Reads a draft, or writes one and gives its identifier: a new one for a new draft. */
export function getSetDraft(access: {set: false; uid: string}): Promise<PostDraft>;
export function getSetDraft(access: {set: true; uid?: string; data: PostDraft}): Promise<string>;
export async function getSetDraft(access: Access) {
  if (!access.set) return read(access.uid);
  const {data, uid} = access;
  const name = uid || generateUID();
  // A synchronisation that is just writing must know already.
  writtenAt.set(name, performance.now());
  return turn(async () => {
    await write(name, data);
    await removeCopy(name, data);
    tellChange();
    return name;
  });
}

// Several screens and a synchronisation may ask at once: each draft is read once.
const readTurn = inTurn();

/** Gets to know the drafts on this device. */
const readFiles = () =>
  readTurn(async () => {
    const listedAt = currentSeconds();
    const files = await documents.list(DRAFTS).catch(() => []);
    await (recalled ??= recall(files));
    const note = () => writeNotes(files, listedAt, ({name}) => entries.get(uidOf(name)));
    let unnoted = 0;
    for (const {name, modifiedAt, size} of files) {
      const uid = uidOf(name);
      if (entries.has(uid)) continue;
      // Reading holds up the script.
      if (size > LARGE) await asyncDelay(0);
      const draft = await read(uid).catch(() => null);
      if (draft && !entries.has(uid)) entries.set(uid, entryOf(uid, draft, modifiedAt));
      unnoted += 1;
      if (unnoted % SOME === 0) await note();
    }
    await note();
    return files;
  });

/** The signed-in user's drafts on this device, the last changed first; damaged files are left out. */
export async function getSelvarLocalDrafts() {
  const files = await readFiles();
  const userId = getUserId();
  return files
    .flatMap(({name}) => entries.get(uidOf(name)) ?? [])
    .filter(({owner = userId}) => owner === userId)
    .sort((a, b) => b.updatedAt - a.updatedAt);
}

/**
 * What a guest has written belongs to the first account that signs in. The app may end at any moment: so the device first
 * keeps who that is, and the next run gives him what is still nobody's.
 */
export async function claimDrafts() {
  const owner = getUserId();
  await readFiles();
  return turn(async () => {
    const unclaimed = (await getSelvarLocalDrafts()).filter(draft => draft.owner === undefined);
    if (unclaimed.length) await persistor.flush().catch(() => {});
    for (const {id} of unclaimed) await write(id, {...(await read(id)), owner});
  });
}

/** Takes the server's copy of a post; false when the words here become a draft of their own. */
type TakeCopy = (post: OwnPost) => boolean;
const watchers = new Map<string, TakeCopy>();

/** Whoever has a draft open takes the server's copy himself. Returns what ends this. */
export function watchDraft(uid: string, take: TakeCopy) {
  watchers.set(uid, take);
  return () => void watchers.delete(uid);
}

/** Tells the author that what he has written here is a draft of its own now. */
export function tellApart({active, date}: OwnPost) {
  const isPublic = isOut({active, date: serverDateToTimestamp(date)});
  const message = spokenText(isPublic ? 'postPublic' : 'postChangedTwice', store.getState().lang.locale);
  informUser({type: 'warning', message, duration: 5000});
}

/** Whether a post of the server has anything to say to its draft. */
function isNewer({id, unsent, updatedAt, readCopies}: DraftListEntry, post: OwnPost, askedAt: number) {
  // A damaged answer must not take the place of what the author has written, nor one that doesn't know of it yet.
  if (!post.text.blocks || (writtenAt.get(id) ?? 0) >= askedAt) return false;
  // What waits here to be sent may become a draft of its own as time goes by.
  if (unsent !== undefined) return unsent || !readCopies?.includes(printOf(post));
  return Boolean(post.updatedAt) && serverDateToTimestamp(post.updatedAt) >= updatedAt;
}

/** Joins a post of the server with what its draft says; false when that becomes a draft of its own. */
async function joinFile(uid: string, post: OwnPost) {
  const held = await read(uid);
  const {draft, isApart} = withServerCopy(held, post);
  if (!isEqual(draft, held)) await write(uid, draft);
  if (isApart) tellApart(post);
  return !isApart;
}

/**
 * Brings the drafts on this device up to date with the user's posts on the server, which were asked for at `askedAt`, in
 * milliseconds of `performance.now`.
 */
export async function massCacheServerDrafts(posts: OwnPost[] = [], askedAt = Infinity) {
  const owner = getUserId();
  // The first time this takes long, and what is being written must not wait for it.
  await readFiles();
  return turn(async () => {
    const local = await getSelvarLocalDrafts();
    for (const post of uniqueById(posts)) {
      // The next user must not find them among his own.
      if (getUserId() !== owner) return;
      if (!post.id || !post.text) continue;
      const held = local.find(each => isOf(each, post.id));
      if (held ? !isNewer(held, post, askedAt) : deleted.has(String(post.id))) continue;
      // Drafts of earlier versions don't say what they have from the server: its copy takes their place.
      const isSilent = held?.unsent === undefined;
      const take = held && (watchers.get(held.id) ?? (!isSilent && (copy => joinFile(held.id, copy))));
      if (take && (await take(post))) continue;
      const uid = held && !take ? held.id : generateUID();
      const readCopies = [printOf(post)];
      await write(uid, {...serverPostParams2appParams(post), uid, owner, unsent: false, readCopies});
    }
  });
}

/** Deletes a post on the server. One that it refuses to delete comes back with the next synchronisation. */
export function deleteServerDraft(id: number) {
  deleted.add(String(id));
  const callback = (ok: boolean) => void (ok || deleted.delete(String(id)));
  store.dispatch(selvarPostActionRequestAction({post_id: id, action: -1, isAwaited: true, callback}));
}

/** Deletes a draft here and on the server. */
export async function deleteDraft(uid: string) {
  await turn(async () => {
    const {id} = await read(uid);
    if (id) deleteServerDraft(id);
    await remove(uid);
  });
  tellChange();
}
