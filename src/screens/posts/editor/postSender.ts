import {inTurn} from '#/platform/running/inTurn';
import type {BlockWords, OwnPost, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';
import {findServerCopy, isOnline, makeServerDraft, tellServer} from './postRequests';
import {hasRequiredFields, onlyTitle, valueOf} from './postRules';

/** What holds the post that is sent. */
type Holder = {
  get: () => PostDraft;
  isRemoved: () => boolean;
  /** Whether the author has a block open. */
  isWriting: () => boolean;
  /** Takes the text of the block that is open. */
  collect: () => Promise<void>;
  /** Takes what is new in the server's copy; false when the words here become a draft of their own. */
  join: (copy: OwnPost) => boolean;
  /** Notes in the post what the server has, or is getting. */
  note: (part: Partial<PostDraft>) => Promise<void>;
};

/** So long a save may be on its way when the app ends meanwhile, in seconds. */
const LONGEST = 60;

/**
 * Brings a post to the server, one thing after another. Before each save it reads what the server holds by then: no text is
 * replaced that this device has never read.
 */
export function postSender({get, isRemoved, isWriting, collect, join, note}: Holder) {
  const turn = inTurn();
  let isPublishing = false;
  const isOwn = () => utils.loggedIn() && (get().owner ?? utils.getUserId()) === utils.getUserId();
  const maySend = () => !isRemoved() && utils.canEditPost(get()) && isOwn();

  /** Whether the server lacks something that it would take. */
  function isDue() {
    const {id, unsent, blocks} = get();
    // Everybody would read half a sentence.
    if (utils.isOut(get()) && isWriting()) return false;
    return Boolean(unsent && (id ? hasRequiredFields(blocks) : valueOf(blocks, 'title')));
  }

  /** The server has a picture, and its address isn't known yet. Only that tells it from another device's. */
  const lacksAddress = () => !get().unsent && utils.hasPicked(get().blocks);

  /** What to note when the server has these words. */
  const known = (serverWords: BlockWords[]) => ({
    serverWords,
    unsent: !utils.saysSame(utils.wordsIn(get().blocks), serverWords),
  });

  /** Reads the server's copy. Null when no answer has come. */
  async function read(isAwaited = false) {
    const {id} = get();
    if (!id) return 'joined';
    const answer = await findServerCopy(id, isAwaited);
    if (!answer || !isOwn()) return null;
    const copy = answer.post;
    // A damaged one says nothing. One that has been deleted is missed when the next words are sent.
    if (isRemoved() || !copy?.text?.blocks || join(copy)) return 'joined';
    await utils.massCacheServerDrafts([copy]);
    return 'apart';
  }

  /** A post with a title has a draft on the server. */
  async function makeDraft(isAwaited: boolean) {
    const {asked, blocks} = get();
    // A new try asks for the same: so it is known what the server's copy says, whichever try has made it.
    const title = asked ?? (valueOf(blocks, 'title') as string | null);
    if (!title || !maySend()) return;
    // The answer can be lost, and the app can end before it comes. Without a connection, nobody was asked.
    if (isOnline()) void note({asked: title});
    else if (!isAwaited) return;
    const id = await makeServerDraft({title, asked, isAwaited});
    if (id && isRemoved()) utils.deleteServerDraft(id);
    if (!id) return;
    await note({id, asked: undefined, ...known(utils.wordsIn(onlyTitle(get().blocks, title)))});
  }

  /** Whether the server has taken the words; `date`: when they are to come out. */
  async function send(isAwaited: boolean, date?: number): Promise<boolean> {
    const isNew = !get().id;
    if (isNew) await makeDraft(isAwaited);
    // What a server answers once more is known only when it was read.
    if (isNew && hasRequiredFields(get().blocks)) await read(isAwaited);
    const post = get();
    if (!post.id || !hasRequiredFields(post.blocks) || !maySend()) return false;
    const words = utils.wordsIn(post.blocks);
    const sentAt = utils.currentSeconds();
    await note({sentWords: words, sentWithin: [sentAt, sentAt + LONGEST]});
    const end = await tellServer(post, {action: 1, isAwaited, date});
    if (end === 'accepted') await note({...known(words), sentWords: undefined, ...(date && {date})});
    else if (end !== 'unanswered') await note({sentWords: undefined});
    else {
      // One that waited may well be public now: what is written from here on corrects it. If not, the server's copy says so
      // again.
      const mayBeOut = date && utils.isOut({active: post.active, date});
      await note({
        sentWithin: [sentAt, Math.min(utils.currentSeconds(), sentAt + LONGEST)],
        ...(mayBeOut && {date, readCopies: undefined}),
      });
    }
    if (end !== 'gone' || isNew) return end === 'accepted';
    // Another device has deleted the post: what is written here becomes a new draft.
    await note({id: null, active: false, serverWords: undefined, readCopies: undefined});
    return send(isAwaited, date);
  }

  async function saveNow() {
    await collect();
    if (isRemoved() || !isOwn() || !(isDue() || lacksAddress())) return false;
    const news = await read();
    const isSaved = news !== null && isDue() && (await send(false));
    if (isSaved && lacksAddress()) await read();
    // Something more important has been told.
    return isSaved && news !== 'apart';
  }

  async function publishAt(time: number) {
    if ((await read(true)) !== 'joined') return false;
    const isSaved = (await send(true, time)) && !isRemoved();
    const end = isSaved ? await tellServer(get(), {action: 2, isAwaited: true}) : 'refused';
    if (end === 'accepted') await note({active: true});
    if (end !== 'unanswered') return end === 'accepted';
    // It may well be public, and its author must know before he writes on.
    return (await read()) !== null && Boolean(get().active);
  }

  /** One waits at most, so that none pile up behind a server that hangs. Who comes second isn't told its result. */
  function oneWaiting<T>(step: () => Promise<T>) {
    let waiting: Promise<T> | null = null;
    const begin = () => {
      waiting = null;
      return step();
    };
    return () => (waiting ? waiting.then(() => null) : (waiting = turn(begin)));
  }

  const saveInTurn = oneWaiting(saveNow);

  return {
    /** Sends what the server lacks; tells whether the author is to hear that this is done. */
    save() {
      // Before its turn comes, the system may end the app.
      void collect();
      return saveInTurn();
    },

    /** Reads what the author has written elsewhere. */
    catchUp: oneWaiting(async () => isOwn() && read()),

    /** Publishes the post at a time, now or later; tells whether it is done. A second tap does nothing. */
    async publish(time: number) {
      if (isPublishing || !maySend()) return false;
      isPublishing = true;
      return turn(() => publishAt(time)).finally(() => (isPublishing = false));
    },
  };
}
