import {generateUID} from '#/platform/running/generateUID';
import {documents} from '#/platform/storage/documents';
import type {PostBlock, PostDraft} from '#/types/selvar';
import {step, writeJson} from '../files/fileCache';
import {object2array} from './postModel';
import {hasPicked, isPickedPicture} from './serverCopy';

// A draft is written whenever its author pauses, and a picked picture is a text of megabytes until the server gives it an
// address. So each has a file of its own, which is written once. Drafts of earlier versions hold their pictures themselves.

export const DRAFTS = 'selvar_drafts';
const fileOf = (uid: string) => `${DRAFTS}/${step(uid)}.json`;
const picturesOf = (uid: string) => `selvar_draft_pictures/${step(uid)}`;

/** A block as the draft's file holds it: `picture` names the file of its picture. */
type FiledBlock = PostBlock & {picture?: string};

/**
 * The files of the pictures in hand: a block that gets another picture is another record. One whose picture can't be read is
 * without it, but keeps the file: it may only be out of reach for the moment.
 */
const pictureFiles = new WeakMap<PostBlock, string>();

/** What a draft's file says, without its pictures. A damaged file fails like a missing one. */
export async function readWords(uid: string) {
  const text = await documents.read(fileOf(uid));
  const draft: PostDraft | null = JSON.parse(text);
  if (!draft || typeof draft !== 'object') throw new Error(`No draft: ${uid}`);
  const blocks: FiledBlock[] = object2array(draft.blocks).filter(block => block?.type);
  return {text, draft: {...draft, blocks}};
}

export async function readDraft(uid: string): Promise<PostDraft> {
  const {text, draft} = await readWords(uid);
  let isComplete = true;
  const blocks = await Promise.all(
    draft.blocks.map(async ({picture, ...block}) => {
      if (!picture) return block;
      const value = await documents.find(`${picturesOf(uid)}/${picture}`).catch(() => null);
      isComplete &&= value !== null;
      const full = {...block, value} as PostBlock;
      pictureFiles.set(full, picture);
      return full;
    }),
  );
  // A draft that is written meanwhile may need a picture no more.
  const isOutdated = !isComplete && (await documents.read(fileOf(uid))) !== text;
  return isOutdated ? readDraft(uid) : {...draft, blocks};
}

/** Deletes the pictures that the draft's file doesn't name. */
async function dropUnnamed(uid: string) {
  const pictures = await documents.list(picturesOf(uid));
  const text = pictures.length ? await documents.find(fileOf(uid)) : '';
  for (const {name, path} of pictures) if (!text?.includes(name)) await documents.remove(path);
}

async function write(uid: string, draft: PostDraft) {
  const held = hasPicked(draft.blocks) ? await documents.list(picturesOf(uid)) : [];
  const blocks: FiledBlock[] = [];
  for (const block of draft.blocks) {
    let picture = pictureFiles.get(block);
    if (isPickedPicture(block) && !held.some(({name}) => name === picture)) {
      picture = generateUID();
      await documents.write(`${picturesOf(uid)}/${picture}`, block.value);
      pictureFiles.set(block, picture);
    }
    blocks.push(picture ? {...block, value: null, picture} : block);
  }
  await writeJson(fileOf(uid), {...draft, blocks});
}

/** Writes a draft. At every moment its file names only pictures that are there. */
export async function writeDraft(uid: string, draft: PostDraft) {
  // On a full device, a picture whose draft couldn't be written would leave no room for the next try.
  await write(uid, draft).finally(() => dropUnnamed(uid).catch(() => {}));
}

export async function removeDraftFiles(uid: string) {
  await documents.remove(fileOf(uid));
  await documents.remove(picturesOf(uid));
}
