import {documents} from '#/platform/storage/documents';
import {generateUID} from '#/platform/running/generateUID';
import {inTurn} from '#/platform/running/inTurn';
import {asyncDelay} from '#/platform/running/timing';
import {selvarPostActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {OwnPost, PostDraft} from '#/types/selvar';
import {readJson, step, writeJson} from '../files/fileCache';
import {uniqueById} from '../numbers/lists';
import {getUserId} from '../storeNow';
import {appPost2apiPost, object2array, serverDateToTimestamp, serverPostParams2appParams} from './postModel';

const FOLDER = 'selvar_drafts';
/** Bytes. */
const LARGE = 200_000;
const fileOf = (uid: string) => `${FOLDER}/${step(uid)}.json`;

/** A damaged file fails like a missing one. */
async function read(uid: string): Promise<PostDraft> {
  const draft = await readJson<PostDraft | null>(fileOf(uid));
  if (!draft || typeof draft !== 'object') throw new Error(`No draft: ${uid}`);
  return {...draft, blocks: object2array(draft.blocks).filter(block => block?.type)};
}

/** What lists say of a draft. `isDue`: the server lacks something of it, and there is enough for it to take. */
export type DraftListEntry = {id: string; serverId: number | null; title: string; isDue: boolean} & Required<
  Pick<PostDraft, 'spam' | 'draft' | 'active' | 'updatedAt'>
> &
  Pick<PostDraft, 'unsent' | 'owner'>;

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
    isDue: unsent && Boolean(title && (announcement || !id)),
  };
}

// Pictures make drafts heavy, so each file is read once in a run.
const entries = new Map<string, DraftListEntry>();
/** When this run has written a draft, by the clock that nobody sets back. */
const writtenAt = new Map<string, number>();

async function write(uid: string, draft: PostDraft) {
  await writeJson(fileOf(uid), draft);
  entries.set(uid, entryOf(uid, draft, 0));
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
  const {data, uid = ''} = access;
  return turn(async () => {
    const name = uid || generateUID();
    writtenAt.set(name, performance.now());
    await write(name, data);
    await removeCopy(name, data);
    tellChange();
    return name;
  });
}

/** The signed-in user's drafts on this device, the last changed first; damaged files are left out. */
export async function getSelvarLocalDrafts() {
  const files = await documents.list(FOLDER).catch(() => []);
  for (const {name, modifiedAt, size} of files) {
    const uid = name.replace(/\.json$/, '');
    if (entries.has(uid)) continue;
    // Reading holds up the script.
    if (size > LARGE) await asyncDelay(0);
    const draft = await read(uid).catch(() => null);
    if (draft && !entries.has(uid)) entries.set(uid, entryOf(uid, draft, modifiedAt));
  }
  const userId = getUserId();
  return files
    .flatMap(({name}) => entries.get(name.replace(/\.json$/, '')) ?? [])
    .filter(({owner = userId}) => owner === userId)
    .sort((a, b) => b.updatedAt - a.updatedAt);
}

const watchers = new Map<string, (draft: PostDraft) => void>();

/** Tells whoever has a draft open that the server's newer copy has taken its place. Returns what ends this. */
export function watchDraft(uid: string, listener: (draft: PostDraft) => void) {
  watchers.set(uid, listener);
  return () => void watchers.delete(uid);
}

/** Whether a post of the server takes the place of its draft. */
function isNewer({id, unsent, updatedAt}: DraftListEntry, post: OwnPost, askedAt: number) {
  // A damaged answer must not take the place of what the author has written, nor one that doesn't know of it yet.
  if (!post.text.blocks || (writtenAt.get(id) ?? 0) >= askedAt) return false;
  if (unsent !== undefined) return !unsent;
  return Boolean(post.updatedAt) && serverDateToTimestamp(post.updatedAt) >= updatedAt;
}

/**
 * Another phone has published a post of which this one holds unsent changes. Unfinished words must not take the place of
 * what everybody reads, so they become a draft of their own; true then. Where the texts are the same, it was this phone,
 * and the answer was lost.
 */
async function setApart(uid: string, post: OwnPost) {
  const draft = await read(uid);
  // The server has addresses of its own for pictures.
  const wordsOf = ({title, announcement, blocks}: OwnPost['text']) =>
    JSON.stringify([
      title,
      announcement,
      object2array(blocks).map(({type, value}) => (type === 'image' ? type : value)),
    ]);
  const isSame = wordsOf(appPost2apiPost(draft.blocks)) === wordsOf(post.text);
  const date = serverDateToTimestamp(post.date);
  await write(uid, {...draft, ...(isSame ? {active: true, date} : {id: null, asked: undefined})});
  return !isSame;
}

/**
 * Brings the drafts on this device up to date with the user's posts on the server, which were asked for at `askedAt`, in
 * milliseconds of `performance.now`.
 */
export function massCacheServerDrafts(posts: OwnPost[] = [], askedAt = Infinity) {
  const owner = getUserId();
  return turn(async () => {
    const local = await getSelvarLocalDrafts();
    for (const post of uniqueById(posts)) {
      // The next user must not find them among his own.
      if (getUserId() !== owner) return;
      if (!post.id || !post.text) continue;
      let held = local.find(each => isOf(each, post.id));
      const isPublishedNow = held?.unsent && post.active && !held.active && !watchers.has(held.id);
      if (held && isPublishedNow && (await setApart(held.id, post))) held = undefined;
      if (held ? !isNewer(held, post, askedAt) : deleted.has(String(post.id))) continue;
      const uid = held?.id ?? generateUID();
      const draft = {...serverPostParams2appParams(post), uid, owner, unsent: false};
      await write(uid, draft);
      if (held) watchers.get(uid)?.(draft);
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
  const {id} = await read(uid);
  if (id) deleteServerDraft(id);
  await turn(() => remove(uid));
  tellChange();
}
