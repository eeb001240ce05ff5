import {generateUID} from '#/platform/running/generateUID';
import {selvarDraftCreateRequestAction, selvarPostActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {PostBlock, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockChange} from './blocks/blockEditor';
import {canEditPost, getBasePost, hasRequiredFields, now, valueOf, withChange} from './postRules';

type Opened = {uid?: string; isPublished?: boolean};

/** After such a pause the text of the open block goes to the file, too; in milliseconds. */
const PAUSE = 2000;

const warn = (key: 'selvar.editor.editPublished' | 'selvar.editor.required') =>
  utils.informUser({type: 'warning', message: utils.translate(key)});

/** The posts that are being written, also those whose last change is still on its way. */
const inHand = new Map<string, PostKeeper>();

/**
 * Keeps a post that is being written: in its file, and on the server. It is no part of the screen, since it goes on after
 * that has closed.
 */
function keepPost({uid: file, isPublished = false}: Opened) {
  const uid = file ?? generateUID();
  const owner = utils.getUserId();
  let post: PostDraft = {id: null, uid, blocks: [], draft: true, date: now(), updatedAt: now(), owner};
  let isFiled = false;
  let isRemoved = false;
  let isPublishing = false;
  let isOpen = true;
  /** Numbers the changes; `sent` is the last one that the server has, or is getting. */
  let change = 0;
  let sent = -1;
  let creating: Promise<void> | null = null;
  /** What the author has typed since the open block was asked for its value. */
  let typed: {uid: string; change: () => BlockChange | null} | null = null;
  let pause: ReturnType<typeof setTimeout>;
  const listeners = new Set<() => void>();

  function set(part: Partial<PostDraft>) {
    post = {...post, ...part};
    listeners.forEach(listener => listener());
  }

  async function write() {
    isFiled = true;
    const data = {...post, updatedAt: now()};
    await utils.safeExec(() => utils.getSetDraft({set: true, uid: post.uid, data}));
  }

  /** A block that shows a refused change is drawn as it was. */
  function refuse() {
    set({blocks: [...post.blocks]});
    warn('selvar.editor.editPublished');
  }

  const mayChange = () => !isRemoved && canEditPost(post) && utils.getUserId() === owner;

  /** Takes what the author has changed, and writes it to the file. */
  async function take(part: Partial<PostDraft>) {
    change += 1;
    set({...part, unsent: true});
    if (!isRemoved) await write();
  }

  /** Takes the text of the open block. */
  async function collect() {
    clearTimeout(pause);
    const last = typed;
    typed = null;
    const changed = last?.change();
    if (!last || !changed) return;
    if (canEditPost(post)) await take({blocks: withChange(post.blocks, last.uid, changed)});
    else refuse();
  }

  /** A post with a title has a draft on the server. */
  async function askForId(isAwaited: boolean) {
    const title = valueOf(post.blocks, 'title') as string | null;
    if (post.id || !title) return;
    creating ??= new Promise<void>(done => {
      const callback = async (id?: number) => {
        creating = null;
        if (id && isRemoved) utils.deleteServerDraft(id);
        else if (id) {
          set({id});
          await write();
        }
        done();
      };
      store.dispatch(selvarDraftCreateRequestAction({title, isAwaited, callback}));
    });
    await creating;
  }

  /** Saves (1) or publishes (2) the post on the server; tells whether the server has done it. */
  const tellServer = (action: 1 | 2, isAwaited: boolean) =>
    new Promise<boolean>(callback => {
      const post_params = action === 1 ? utils.appPostParams2ServerParams(post) : undefined;
      const about = {post_id: post.id!, action, post_params, isAwaited, callback};
      store.dispatch(selvarPostActionRequestAction(about));
    });

  async function send(isAwaited: boolean) {
    const number = change;
    sent = number;
    const isAccepted = await tellServer(1, isAwaited);
    if (!isAccepted && sent === number) sent = -1;
    if (isAccepted && change === number && !isRemoved) {
      set({unsent: false});
      await write();
    }
    return isAccepted;
  }

  /** Sends what the server lacks; tells whether there was something, and the server has it now. */
  async function save() {
    await collect();
    if (!post.unsent || !mayChange() || isPublishing) return false;
    await askForId(false);
    const isDue = post.id && post.unsent && sent !== change && hasRequiredFields(post.blocks);
    return Boolean(isDue) && !isPublishing && mayChange() && send(false);
  }

  const keeper = {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    get: () => post,

    async read() {
      isOpen = true;
      // The last editor of this post has only just closed.
      if (post.blocks.length) return;
      const held = file ? await utils.safeExec(() => utils.getSetDraft({set: false, uid})) : null;
      isFiled = Boolean(held);
      if (held) {
        const {blocks = [], active = isPublished} = held;
        set({...held, uid, owner, active, blocks: utils.applyPostRules(blocks)});
      }
      // A file that can't be read stays as it is: what is written from now on goes to another one.
      else set(file ? {uid: generateUID()} : {blocks: getBasePost()});
    },

    /** Takes blocks in which nothing new is said yet; false when the post can't be changed any more. */
    arrange(blocks: PostBlock[]) {
      if (!canEditPost(post)) refuse();
      else set({blocks});
      return canEditPost(post);
    },

    /** Takes what the author has changed. A post that has got its title gets its draft on the server. */
    async change(blocks: PostBlock[]) {
      if (!canEditPost(post)) return refuse();
      await take({blocks});
      if (!post.id) await save();
    },

    /** The author types in a block, whose value is asked for later. */
    typed(block: string, value: () => BlockChange | null) {
      typed = {uid: block, change: value};
      clearTimeout(pause);
      pause = setTimeout(collect, PAUSE);
    },

    /** The editing of a block has ended. */
    async collect() {
      await collect();
      if (!post.id) await save();
    },

    save,

    /** Publishes the post at a time, now or later; tells whether it is done. */
    async publish(date: number) {
      await collect();
      if (!hasRequiredFields(post.blocks)) warn('selvar.editor.required');
      else if (!canEditPost(post)) warn('selvar.editor.editPublished');
      if (!hasRequiredFields(post.blocks) || !mayChange() || isPublishing) return false;
      isPublishing = true;
      const before = post.date;
      await take({date});
      await askForId(true);
      const isDone = Boolean(post.id) && (await send(true)) && (await tellServer(2, true));
      isPublishing = false;
      if (isDone) {
        set({active: true});
        if (!isRemoved) await write();
      } else await take({date: before});
      return isDone;
    },

    /** Deletes the post here and on the server. From now on nothing is written. */
    async remove() {
      isRemoved = true;
      typed = null;
      if (!isFiled) return;
      // The file may not know yet that the server has the post.
      await write();
      await utils.safeExec(() => utils.deleteDraft(post.uid!));
    },

    /** The editor has closed: what it has kept back is written and sent. */
    async close() {
      isOpen = false;
      const isSaved = await save();
      if (isOpen) return isSaved;
      inHand.delete(uid);
      stopWatching();
      return isSaved;
    },
  };

  const stopWatching = utils.watchDraft(uid, ({blocks, ...params}) => {
    // What is being written here is newer.
    if (!post.unsent && !typed) set({...params, blocks: utils.applyPostRules(blocks)});
  });
  inHand.set(uid, keeper);
  return keeper;
}

export type PostKeeper = ReturnType<typeof keepPost>;

/** The keeper of a post. Opened anew while its last change is still on its way, it has the same one. */
export const openPost = (opened: Opened) => inHand.get(opened.uid ?? '') ?? keepPost(opened);

/** Sends what the server lacks of the drafts that no editor has open. */
export async function sendDrafts() {
  const drafts = await utils.getSelvarLocalDrafts();
  for (const {id, unsent, active, spam} of drafts) {
    if (!unsent || active || spam || inHand.has(id)) continue;
    const keeper = openPost({uid: id});
    await keeper.read();
    await keeper.close();
  }
}
