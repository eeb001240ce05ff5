import {inTurn} from '#/platform/running/inTurn';
import type {BlockWords, OwnPost, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';
import {findServerCopy, isOnline, makeServerDraft, tellServer} from './postRequests';
import {hasRequiredFields, onlyTitle, valueOf} from './postRules';

/** What holds the post that is sent. */
type Holder = {
  get: () => PostDraft;
  isRemoved: () => boolean;
  /** Takes the text of the block that is open. */
  collect: () => Promise<void>;
  /** Takes what is new in the server's copy. */
  join: (copy: OwnPost) => utils.News;
  /** Notes in the post what the server has, or is getting. */
  note: (part: Partial<PostDraft>) => Promise<void>;
};

/** So long a save may be on its way when the app ends meanwhile, in seconds. */
const LONGEST = 60;

/**
 * Brings a post to the server, one thing after another. Before each save it reads what the server holds by then: no text is
 * replaced that this device has never read.
 */
export function postSender({get, isRemoved, collect, join, note}: Holder) {
  const turn = inTurn();
  let waiting: Promise<boolean> | null = null;
  let isPublishing = false;
  /** The server's copy may say more: the author was away and has written elsewhere, or a picture has got its address. */
  let isBehind = false;

  const isOwn = () => utils.loggedIn() && (get().owner ?? utils.getUserId()) === utils.getUserId();
  const maySend = () => !isRemoved() && utils.canEditPost(get()) && isOwn();

  /** Whether the server lacks something that it would take. */
  function isDue() {
    const {id, unsent, blocks} = get();
    return Boolean(unsent && (id ? hasRequiredFields(blocks) : valueOf(blocks, 'title')));
  }

  /** What to note when the server has these words. */
  const known = (serverWords: BlockWords[]) => ({
    serverWords,
    unsent: !utils.saysSame(utils.wordsIn(get().blocks), serverWords),
  });

  /** Reads the server's copy. Null when no answer has come. */
  async function catchUp(isAwaited: boolean) {
    const {id} = get();
    if (!id) return 'none';
    const wasBehind = isBehind;
    isBehind = false;
    const answer = await findServerCopy(id, isAwaited);
    isBehind ||= wasBehind && !answer;
    if (!answer || !isOwn()) return null;
    const copy = answer.post;
    // A damaged one says nothing. One that has been deleted is missed when the next words are sent.
    if (isRemoved() || !copy?.text?.blocks) return 'none';
    const news = join(copy);
    if (news === 'apart') await utils.massCacheServerDrafts([copy]);
    return news;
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

  /** Whether the server has taken the words. A draft's date goes along only when it is to come out. */
  async function send(isAwaited: boolean, isDated = false): Promise<boolean> {
    const isNew = !get().id;
    if (isNew) await makeDraft(isAwaited);
    const post = get();
    if (!post.id || !hasRequiredFields(post.blocks) || !maySend()) return false;
    const words = utils.wordsIn(post.blocks);
    const sentAt = utils.currentSeconds();
    await note({sentWords: words, sentWithin: [sentAt, sentAt + LONGEST]});
    const end = await tellServer(post, {action: 1, isAwaited, isDated: isDated || post.active});
    isBehind ||= end === 'accepted' && utils.hasPicked(post.blocks);
    if (end === 'accepted') await note({...known(words), sentWords: undefined});
    else if (end !== 'unanswered') await note({sentWords: undefined});
    else await note({sentWithin: [sentAt, Math.min(utils.currentSeconds(), sentAt + LONGEST)]});
    if (end !== 'gone' || isNew) return end === 'accepted';
    // Another device has deleted the post: what is written here becomes a new draft.
    await note({id: null, active: false, serverWords: undefined});
    return send(isAwaited, isDated);
  }

  async function read() {
    const news = await catchUp(false);
    if (news === 'published')
      utils.informUser({type: 'success', message: utils.translate('selvar.postSendSuccess')});
    return news;
  }

  async function saveNow() {
    await collect();
    if (isRemoved() || !isOwn() || !(isBehind || isDue())) return false;
    const news = await read();
    const isSaved = news !== null && isDue() && (await send(false));
    // Only its address tells a picture from one that another device puts in its place.
    const further = isSaved && isBehind ? await read() : null;
    // Something more important has been told.
    return isSaved && news !== 'apart' && further !== 'apart';
  }

  async function publishAt(time: number) {
    const news = await catchUp(true);
    const {date, active} = get();
    const now = utils.currentSeconds();
    // The answer to an earlier try was lost.
    if (news === 'published' && date <= now) {
      if (time > now) utils.informUser({type: 'warning', message: utils.translate('selvar.published')});
      return time <= now;
    }
    // What was written elsewhere is read by its author first. A post that only waits may wait longer.
    if (news !== 'none' && !(news === 'published' && date <= time)) {
      if (news === 'changes' || news === 'published') utils.tellOfPost('postChanged');
      return false;
    }

    // A post that waits for its time already is only changed: nobody reads it earlier.
    await note({date: active ? Math.max(date, time) : time});
    const isSaved = (await send(true, true)) && !isRemoved();
    const end = isSaved ? await tellServer(get(), {action: 2, isAwaited: true}) : 'refused';
    await note(end === 'accepted' ? {active: true} : {date});
    if (end !== 'unanswered') return end === 'accepted';
    // It may well be public, and its author must know before he writes on.
    return (await catchUp(false)) !== null && Boolean(get().active);
  }

  return {
    /**
     * Sends what the server lacks; tells whether the author is to hear that this is done. One save waits at most, so that
     * none pile up behind a server that hangs.
     */
    save(isBack = false) {
      isBehind ||= isBack;
      // Before its turn comes, the system may end the app.
      void collect();
      if (waiting) return waiting.then(() => false);
      waiting = turn(() => {
        waiting = null;
        return saveNow();
      });
      return waiting;
    },

    /** Publishes the post at a time, now or later; tells whether it is done. A second tap does nothing. */
    async publish(time: number) {
      if (isPublishing || !maySend()) return false;
      isPublishing = true;
      return turn(() => publishAt(time)).finally(() => (isPublishing = false));
    },
  };
}
