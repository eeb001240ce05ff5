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
import {serverDateToTimestamp, serverPostParams2appParams} from './postModel';

const FOLDER = 'selvar_drafts';
/** Bytes. */
const LARGE = 200_000;
const fileOf = (uid: string) => `${FOLDER}/${step(uid)}.json`;

const read = (uid: string) => readJson<PostDraft>(fileOf(uid));

const titleOf = ({blocks = []}: PostDraft) =>
  (blocks.find(({type}) => type === 'title')?.value as string | null | undefined) || 'No title';

/** What lists say of a draft. */
export type DraftListEntry = {id: string; serverId: number | null; title: string} & Required<
  Pick<PostDraft, 'spam' | 'draft' | 'active' | 'updatedAt'>
> &
  Pick<PostDraft, 'unsent' | 'owner'>;

const entryOf = (uid: string, draft: PostDraft, modifiedAt: number): DraftListEntry => ({
  id: uid,
  serverId: draft.id,
  spam: Boolean(draft.spam),
  draft: Boolean(draft.draft),
  active: Boolean(draft.active),
  title: titleOf(draft),
  updatedAt: draft.updatedAt || modifiedAt,
  unsent: draft.unsent,
  owner: draft.owner,
});

// Pictures make drafts heavy, so each file is read once in a run.
const entries = new Map<string, DraftListEntry>();
/** When this run has written a draft, in milliseconds. */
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

// What this run knows of server posts, by their id: untouched copies that a synchronisation has made, and posts that
// the user has deleted, which an answer on its way may still list.
const copies = new Map<string, string>();
const deleted = new Set<string>();

/** A post may come back from the server before its draft here has got its id. The author's draft is the one to stay. */
async function removeCopy(uid: string, {id}: PostDraft) {
  const copy = copies.get(String(id));
  copies.delete(String(id));
  if (copy && copy !== uid) await remove(copy);
}

type Access = {set: false; uid: string} | {set: true; uid?: string; data: PostDraft};

/** Reads a draft, or writes one and gives its identifier: a new one for a new draft. */
export function getSetDraft(access: {set: false; uid: string}): Promise<PostDraft>;
export function getSetDraft(access: {set: true; uid?: string; data: PostDraft}): Promise<string>;
export async function getSetDraft(access: Access) {
  if (!access.set) return read(access.uid);
  const {data, uid = ''} = access;
  return turn(async () => {
    const name = uid || generateUID();
    writtenAt.set(name, Date.now());
    await write(name, data);
    await removeCopy(name, data);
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
  if (!Array.isArray(post.text?.blocks) || (writtenAt.get(id) ?? 0) >= askedAt) return false;
  if (unsent !== undefined) return !unsent;
  return Boolean(post.updatedAt) && serverDateToTimestamp(post.updatedAt) >= updatedAt;
}

/**
 * Brings the drafts on this device up to date with the user's posts on the server, which were asked for at `askedAt`
 * milliseconds.
 */
export const massCacheServerDrafts = (posts: OwnPost[] = [], askedAt = Infinity) =>
  turn(async () => {
    const local = await getSelvarLocalDrafts();
    const owner = getUserId();
    for (const post of uniqueById(posts)) {
      const id = String(post.id);
      const held = local.find(({serverId}) => serverId != null && String(serverId) === id);
      if (held ? !isNewer(held, post, askedAt) : deleted.has(id)) continue;
      const uid = held?.id ?? generateUID();
      const draft = {...serverPostParams2appParams(post), uid, owner, unsent: false};
      await write(uid, draft);
      if (held) watchers.get(uid)?.(draft);
      else copies.set(id, uid);
    }
  });

/** Deletes a post on the server. One that it refuses to delete comes back with the next synchronisation. */
export function deleteServerDraft(id: number) {
  deleted.add(String(id));
  const callback = (ok: boolean) => void (ok || deleted.delete(String(id)));
  store.dispatch(selvarPostActionRequestAction({post_id: id, action: -1, callback}));
}

/** Deletes a draft here and on the server. */
export async function deleteDraft(uid: string) {
  const {id} = await read(uid);
  if (id) deleteServerDraft(id);
  await turn(() => remove(uid));
}
