import {documents} from '#/platform/storage/documents';
import {generateUID} from '#/platform/running/generateUID';
import {selvarPostActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {OwnPost, PostDraft} from '#/types/selvar';
import {readJson, step, writeJson} from '../files/fileCache';
import {serverDateToTimestamp, serverPostParams2appParams} from './postModel';

const FOLDER = 'selvar_drafts';
const fileOf = (uid: string) => `${FOLDER}/${step(uid)}.json`;

const read = (uid: string) => readJson<PostDraft>(fileOf(uid));

type Access = {set: false; uid: string} | {set: true; uid?: string; data: PostDraft};

/** Reads a draft, or writes one and gives its identifier: a new one for a new draft. */
export function getSetDraft(access: {set: false; uid: string}): Promise<PostDraft>;
export function getSetDraft(access: {set: true; uid?: string; data: PostDraft}): Promise<string>;
export async function getSetDraft(access: Access) {
  if (!access.set) return read(access.uid);
  const uid = access.uid ?? generateUID();
  await writeJson(fileOf(uid), access.data);
  return uid;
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

/** Whether the server's copy is at least as new as the local one. */
const isNewer = (post: OwnPost, updatedAt?: number) =>
  Boolean(updatedAt && post.updatedAt) && serverDateToTimestamp(post.updatedAt) >= updatedAt!;

/** Brings the drafts on this device up to date with the user's posts on the server. */
export async function massCacheServerDrafts(posts: OwnPost[] = []) {
  const local = await getSelvarLocalDrafts();
  for (const post of posts) {
    const held = local.find(({serverId}) => serverId != null && String(serverId) === String(post.id));
    const data = serverPostParams2appParams(post);
    if (!held) {
      await getSetDraft({set: true, data});
      continue;
    }
    // Read again: the author may have saved, or deleted, the draft since the list was made.
    const current = await read(held.id).catch(() => null);
    if (current && isNewer(post, current.updatedAt)) await getSetDraft({set: true, uid: held.id, data});
  }
}

/** Deletes a draft here and on the server. */
export async function deleteDraft(uid: string) {
  const {id} = await read(uid);
  if (id) store.dispatch(selvarPostActionRequestAction({post_id: id, action: -1}));
  await documents.remove(fileOf(uid));
}
