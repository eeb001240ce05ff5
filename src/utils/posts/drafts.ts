import {documents} from '#/platform/storage/documents';
import {generateUID} from '#/platform/running/generateUID';
import {inTurn} from '#/platform/running/inTurn';
import {selvarPostActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {OwnPost, PostDraft} from '#/types/selvar';
import {readJson, step, writeJson} from '../files/fileCache';
import {uniqueById} from '../numbers/lists';
import {serverDateToTimestamp, serverPostParams2appParams} from './postModel';

const FOLDER = 'selvar_drafts';
const fileOf = (uid: string) => `${FOLDER}/${step(uid)}.json`;

const read = (uid: string) => readJson<PostDraft>(fileOf(uid));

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
  if (copy && copy !== uid) await documents.remove(fileOf(copy));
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
    await writeJson(fileOf(name), data);
    await removeCopy(name, data);
    return name;
  });
}

const titleOf = ({blocks = []}: PostDraft) =>
  (blocks.find(({type}) => type === 'title')?.value as string | null | undefined) || 'No title';

/** The drafts on this device, the last changed first; damaged files are left out. */
export async function getSelvarLocalDrafts() {
  const files = await documents.list(FOLDER).catch(() => []);
  const entries = files.map(async ({name, modifiedAt}) => {
    const id = name.replace(/\.json$/, '');
    const draft = await read(id).catch(() => null);
    return draft
      ? [
          {
            id,
            serverId: draft.id,
            spam: Boolean(draft.spam),
            draft: Boolean(draft.draft),
            active: Boolean(draft.active),
            title: titleOf(draft),
            updatedAt: draft.updatedAt || modifiedAt,
          },
        ]
      : [];
  });
  return (await Promise.all(entries)).flat().sort((a, b) => b.updatedAt - a.updatedAt);
}

/** Brings the drafts on this device up to date with the user's posts on the server. */
export const massCacheServerDrafts = (posts: OwnPost[] = []) =>
  turn(async () => {
    const local = await getSelvarLocalDrafts();
    for (const post of uniqueById(posts)) {
      const id = String(post.id);
      const held = local.find(({serverId}) => serverId != null && String(serverId) === id);
      const isNewer = post.updatedAt && serverDateToTimestamp(post.updatedAt) >= (held?.updatedAt ?? 0);
      // A damaged answer must not take the place of what the author has written.
      const isWhole = Array.isArray(post.text?.blocks);
      if (held ? !isNewer || !isWhole : deleted.has(id)) continue;
      const uid = held?.id ?? generateUID();
      await writeJson(fileOf(uid), serverPostParams2appParams(post));
      if (!held) copies.set(id, uid);
    }
  });

/** Deletes a draft here and on the server. */
export async function deleteDraft(uid: string) {
  const {id} = await read(uid);
  if (id) {
    deleted.add(String(id));
    store.dispatch(selvarPostActionRequestAction({post_id: id, action: -1}));
  }
  await turn(() => documents.remove(fileOf(uid)));
}
