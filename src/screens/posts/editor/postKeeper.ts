import {generateUID} from '#/platform/running/generateUID';
import type {PostBlock, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockChange} from './blocks/blockEditor';
import {canEditPost, getBasePost, hasRequiredFields, valueOf, withChange, withUidsOf} from './postRules';
import {makeServerDraft, tellServer} from './postRequests';
import {typedText} from './typedText';

type Opened = {uid?: string; isPublished?: boolean};

const warn = (key: 'selvar.editor.editPublished' | 'selvar.editor.required') =>
  utils.informUser({type: 'warning', message: utils.translate(key)});

/** None for a guest, whose drafts go to the account that he signs in to. */
const writer = () => (utils.loggedIn() ? utils.getUserId() : undefined);

/** The posts that are being written, also those whose last change is still on its way. */
const inHand = new Map<string, PostKeeper>();

/**
 * Keeps a post that is being written: in its file, and on the server. It is no part of the screen, since it goes on after
 * that has closed.
 */
function keepPost({uid: file, isPublished = false}: Opened) {
  let post: PostDraft = {
    id: null,
    uid: file ?? generateUID(),
    blocks: [],
    draft: true,
    date: utils.currentSeconds(),
    updatedAt: utils.currentSeconds(),
    owner: writer(),
  };
  let isFiled = false;
  let isRemoved = false;
  let hasToldOfFile = false;
  /** How many editors have it, counted until their last change has been sent. */
  let holders = 0;
  /** Numbers the changes; `sent` is the last one that the server has, or is getting. */
  let change = 0;
  let sent = -1;
  let reading: Promise<void> | null = null;
  let creating: Promise<void> | null = null;
  let publishing: Promise<boolean> | null = null;
  const typed = typedText(() => void collect());
  const listeners = new Set<() => void>();
  let stopWatching = () => {};

  function set(part: Partial<PostDraft>) {
    post = {...post, ...part};
    listeners.forEach(listener => listener());
  }

  async function write() {
    isFiled = true;
    post = {...post, owner: post.owner ?? writer()};
    const data = {...post, updatedAt: utils.currentSeconds()};
    const isWritten = await utils.safeExec(() => utils.getSetDraft({set: true, uid: post.uid, data}));
    if (isWritten || hasToldOfFile) return;
    // The device is full, for example. Once is enough: it is tried again with each change.
    hasToldOfFile = true;
    const message = `${utils.translate('selvar.editor.drafts')}: ${utils.translate('error_UNKNOWN')}`;
    utils.informUser({type: 'danger', message});
  }

  /** A block that shows a refused change is drawn as it was. */
  function refuse() {
    set({blocks: [...post.blocks]});
    warn('selvar.editor.editPublished');
  }

  const isOwn = () => utils.loggedIn() && (post.owner ?? utils.getUserId()) === utils.getUserId();
  const maySend = () => !isRemoved && canEditPost(post) && isOwn();

  /** Takes what the author has changed, and writes it to the file. */
  async function take(part: Partial<PostDraft>) {
    change += 1;
    set({...part, unsent: true});
    if (!isRemoved) await write();
  }

  /** Takes the text of the open block. */
  async function collect() {
    const last = typed.take();
    const changed = last?.change();
    if (!last || !changed) return;
    if (canEditPost(post)) await take({blocks: withChange(post.blocks, last.uid, changed)});
    else refuse();
  }

  async function makeDraft(title: string, isAwaited: boolean) {
    const {asked} = post;
    // The answer can be lost, and the app can end before it comes.
    set({asked: asked ?? title});
    void write();
    const id = await makeServerDraft({title, asked, isAwaited});
    creating = null;
    if (!id) return;
    if (isRemoved) return utils.deleteServerDraft(id);
    set({id, asked: undefined});
    await write();
  }

  /** A post with a title has a draft on the server. */
  async function askForId(isAwaited: boolean) {
    if (creating && !isAwaited) return creating;
    // The author hears nothing of a try that he didn't wait for: if it fails, there is another one.
    while (creating) await creating;
    const title = valueOf(post.blocks, 'title') as string | null;
    if (post.id || !title || !maySend()) return;
    creating = makeDraft(title, isAwaited);
    await creating;
  }

  /** Another phone has deleted the post: what is written here becomes a new draft. False when the server makes none. */
  async function beginAnew(isAwaited: boolean) {
    const {id, active} = post;
    set({id: null, active: false});
    await askForId(isAwaited);
    const isMade = Boolean(post.id);
    if (!isMade) set({id, active});
    return isMade;
  }

  async function send(isAwaited: boolean): Promise<boolean> {
    const number = change;
    sent = number;
    const end = await tellServer(post, 1, isAwaited);
    if (end === 'gone' && maySend() && (await beginAnew(isAwaited))) return send(isAwaited);
    const isAccepted = end === 'accepted';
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
    if (!post.unsent || !maySend() || publishing) return false;
    await askForId(false);
    const isDue = post.id && post.unsent && sent !== change && hasRequiredFields(post.blocks);
    return Boolean(isDue) && !publishing && maySend() && send(false);
  }

  async function publishAt(time: number) {
    const before = post.date;
    // A post that waits for its time already is only changed: nobody reads it earlier.
    const date = post.active ? Math.max(before, time) : time;
    await take({date});
    await askForId(true);
    // It may be deleted while this goes on.
    const isThere = () => Boolean(post.id) && !isRemoved;
    const isSaved = isThere() && (await send(true)) && isThere();
    const end = isSaved ? await tellServer(post, 2, true) : 'refused';
    if (end === 'accepted') {
      set({active: true});
      if (!isRemoved) await write();
    }
    // Without an answer the post may well be published: an earlier date would then bring it out before its time.
    else if (end !== 'unanswered') await take({date: before});
    return end === 'accepted';
  }

  async function load() {
    const held = file ? await utils.safeExec(() => utils.getSetDraft({set: false, uid: file})) : null;
    isFiled = Boolean(held);
    if (held) {
      const {blocks, active = isPublished, owner = post.owner, unsent = !held.id} = held;
      set({...held, uid: file, owner, active, unsent, blocks: utils.applyPostRules(blocks)});
    } else if (file) {
      // A file that can't be read stays as it is: what is written from now on goes to another one.
      release();
      set({uid: generateUID()});
      hold();
    } else set({blocks: getBasePost()});
  }

  const keeper = {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    get: () => post,

    /** An editor takes the post in hand, until it calls `close`. */
    read() {
      holders += 1;
      hold();
      return (reading ??= load());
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
      typed.note({uid: block, change: value});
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
      if (!hasRequiredFields(post.blocks) || !maySend() || publishing) return false;
      publishing = publishAt(date).finally(() => (publishing = null));
      return publishing;
    },

    /** Deletes the post here and on the server. From now on nothing is written. */
    async remove() {
      isRemoved = true;
      typed.take();
      await reading;
      if (!isFiled) return;
      // The file may not know yet that the server has the post.
      await write();
      await utils.safeExec(() => utils.deleteDraft(post.uid!));
    },

    /** The editor has closed: what it has kept back is written and sent. */
    async close() {
      await collect();
      await reading;
      await publishing;
      const isSaved = await save();
      holders -= 1;
      if (!holders) release();
      return isSaved;
    },
  };

  function hold() {
    inHand.set(post.uid!, keeper);
    stopWatching = utils.watchDraft(post.uid!, ({blocks, ...params}) => {
      const next = withUidsOf(post.blocks, utils.applyPostRules(blocks));
      // What is being written here is newer.
      const isLost = typed.uid() && !next.some(({uid}) => uid === typed.uid());
      if (!post.unsent && !isLost) set({...params, blocks: next});
    });
  }
  function release() {
    inHand.delete(post.uid!);
    stopWatching();
  }
  hold();
  return keeper;
}

export type PostKeeper = ReturnType<typeof keepPost>;

/** The keeper of a post. Opened anew while its last change is still on its way, it has the same one. */
export const openPost = (opened: Opened) => keeperOf(opened.uid ?? '') ?? keepPost(opened);

/** Whoever has a post in hand, if anybody has. */
export const keeperOf = (uid: string) => inHand.get(uid);
