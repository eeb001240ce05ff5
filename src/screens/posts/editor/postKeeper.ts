import isEqual from 'fast-deep-equal';
import {generateUID} from '#/platform/running/generateUID';
import type {OwnPost, PostBlock, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockChange} from './blocks/blockEditor';
import {getBasePost, hasRequiredFields, withChange} from './postRules';
import {postSender} from './postSender';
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
  let isWriting = false;
  let hasToldOfFile = false;
  /** How many editors have it, counted until their last change has been sent. */
  let holders = 0;
  let reading: Promise<void> | null = null;
  let writing: Promise<unknown> = Promise.resolve();
  /** What editors have begun: as long as it runs, nobody else takes the post in hand. */
  let begun: Promise<unknown> = Promise.resolve();
  let isRead = false;
  const typed = typedText(() => void collect());
  const listeners = new Set<() => void>();
  let stopWatching = () => {};
  const sender = postSender({
    get: () => post,
    isRemoved: () => isRemoved,
    isWriting: () => isWriting,
    collect,
    join,
    note,
  });

  function set(part: Partial<PostDraft>) {
    post = {...post, ...part};
    listeners.forEach(listener => listener());
  }

  async function write(updatedAt = utils.currentSeconds()) {
    isFiled = true;
    post = {...post, owner: post.owner ?? writer()};
    const data = {...post, updatedAt};
    writing = utils.safeExec(() => utils.getSetDraft({set: true, uid: post.uid, data}));
    if ((await writing) || hasToldOfFile) return;
    // The device is full, for example. Once is enough: it is tried again with each change.
    hasToldOfFile = true;
    const message = `${utils.translate('selvar.editor.drafts')}: ${utils.translate('error_UNKNOWN')}`;
    utils.informUser({type: 'danger', message});
  }

  async function note(part: Partial<PostDraft>, updatedAt?: number) {
    if (isRemoved) return;
    set(part);
    await write(updatedAt);
  }

  /** A block that shows a refused change is drawn as it was. */
  function refuse() {
    set({blocks: [...post.blocks]});
    warn('selvar.editor.editPublished');
  }

  async function save() {
    if (!(await sender.save())) return;
    utils.informUser({type: 'success', message: utils.translate('selvar.draftSaved')});
  }

  /** Takes what the author has changed. */
  const take = (blocks: PostBlock[]) => note({blocks, unsent: true});

  /** Takes the text of the open block. When the time for changes has run out meanwhile, it still isn't dropped. */
  async function collect() {
    const last = typed.take();
    const changed = last?.change();
    if (last && changed) await take(withChange(post.blocks, last.uid, changed));
  }

  /** A post that has got its title gets its draft on the server. */
  function withServerDraft(taken: Promise<void>) {
    const made = taken.then(() => (post.id ? undefined : save()));
    begun = begun.then(() => made).catch(() => {});
    return made;
  }

  function join(copy: OwnPost) {
    void collect();
    const {draft, isApart} = utils.withServerCopy(post, copy);
    if (!isEqual(draft, post)) void note(draft, draft.updatedAt);
    if (isApart) utils.tellApart(copy);
    return !isApart;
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
    } else set({blocks: getBasePost()});
    isRead = true;
    hold();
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
      if (!utils.canEditPost(post)) refuse();
      else set({blocks});
      return utils.canEditPost(post);
    },

    /** Takes what the author has changed. */
    async change(blocks: PostBlock[]) {
      if (!utils.canEditPost(post)) return refuse();
      await withServerDraft(take(blocks));
    },

    /** The author types in a block, whose value is asked for later. */
    typed(block: string, value: () => BlockChange | null) {
      typed.note({uid: block, change: value}, utils.hasPicked(post.blocks));
    },

    /** The editing of a block has ended. `isOpen`: that of another one begins. */
    async collect(isOpen = false) {
      isWriting = isOpen;
      await withServerDraft(collect());
    },

    /** Sends what the server lacks. */
    save() {
      // What a guest has written belongs to the first account that signs in.
      if (post.owner === undefined && writer()) set({owner: writer()});
      return save();
    },

    /** The author is back, and may have written elsewhere. */
    catchUp: sender.catchUp,

    /** Publishes the post at a time, now or later; tells whether it is done. */
    async publish(date: number) {
      await collect();
      const isFull = hasRequiredFields(post.blocks);
      if (!isFull) warn('selvar.editor.required');
      else if (!utils.canEditPost(post)) warn('selvar.editor.editPublished');
      return isFull && sender.publish(date);
    },

    /** Deletes the post here and on the server. From now on nothing is written. */
    async remove() {
      if (isRemoved) return;
      isRemoved = true;
      typed.take();
      await reading;
      if (!isFiled) return;
      // The file may not know yet that the server has the post.
      await write();
      await utils.safeExec(() => utils.deleteDraft(post.uid!));
    },

    /** The editor has closed: what it has kept back is written and sent. `isSilent`: there was none. */
    async close({isSilent = false} = {}) {
      isWriting = false;
      await collect();
      await reading;
      await (isSilent ? sender.save() : save());
      await begun;
      // Whoever opens the post again reads its file.
      await writing;
      holders -= 1;
      if (!holders) release();
    },
  };

  /** A synchronisation may still take these words for the post that they have just been set apart from. */
  const isSame = ({id}: OwnPost) => String(id) === String(post.id);

  function hold() {
    inHand.set(post.uid!, keeper);
    // Until it is read, the file is brought up to date.
    if (isRead) stopWatching = utils.watchDraft(post.uid!, copy => isSame(copy) && join(copy));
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
