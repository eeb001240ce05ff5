import {sha1} from '@noble/hashes/legacy.js';
import {bytesToHex, utf8ToBytes} from '@noble/hashes/utils.js';
import isEqual from 'fast-deep-equal';
import type {ApiBlock, BlockWords, OwnPost, PostBlock, PostBlockOf, PostDraft} from '#/types/selvar';
import {applyPostRules, canEditPost, isCover, isOut, serverPostParams2appParams} from './postModel';

// A post is written on several devices. Each keeps the words of the server's copy that it has last read or sent: they
// tell what was changed here, and what elsewhere.

type Block = PostBlock | ApiBlock;

const PICKED = 'data:';
/** A picked picture is a text of megabytes. Its length and its end tell it from others. */
const pictureOf = (value: string) =>
  value.startsWith(PICKED) ? `${PICKED}${value.length} ${value.slice(-40)}` : value;

/** Whether it is a picture that the server has yet to give an address. */
const isPickedPicture = (block: PostBlock): block is PostBlockOf<'image'> & {value: string} =>
  block.type === 'image' && Boolean(block.value?.startsWith(PICKED));

export const hasPicked = (blocks: PostBlock[]) => blocks.some(isPickedPicture);

function textOf(block: Block) {
  if (!block.value) return '';
  if (block.type === 'image') return pictureOf(block.value);
  // Without its text, a quote isn't sent.
  if (block.type === 'quote') return block.value.quote && `${block.value.quote}\n${block.value.author}`;
  if (block.type === 'hashtags') {
    const names = block.value.map(({value}) => (value ?? '').replace('#', '').trim().toLowerCase());
    return names.filter(Boolean).join(' ');
  }
  return [block.value].flat().join('\n').trim();
}

/** What a block says; nothing for one that is no part of a copy, since it is empty. */
function wordsOf(block: Block) {
  const text = textOf(block);
  const kind = isCover(block) ? 'cover' : block.type;
  return text || kind === 'title' || kind === 'preview' ? `${kind}: ${text}` : '';
}

/** The words of a post, by the uids of its blocks. */
export const wordsIn = (blocks: PostBlock[]) =>
  blocks.flatMap((block): BlockWords[] => (wordsOf(block) ? [[block.uid, wordsOf(block)]] : []));

const textsOf = (words: BlockWords[]) => words.map(([, text]) => text);

export const saysSame = (one: BlockWords[], other: BlockWords[]) => isEqual(textsOf(one), textsOf(other));

const isPicked = (words: string) => /^(image|cover): data:/.test(words);
const isPicture = (words: string) => /^(image|cover): /.test(words);

/** A server sets blanks, quotation marks, dashes and ellipses in its own way: that makes no other text. */
const plain = (words: string) =>
  isPicture(words)
    ? words
    : words
        .replace(/\s+/g, '')
        .replace(/[«»‹›„“”‟‘’‚‛']/g, '"')
        .replace(/[-‐-―−]+/g, '-')
        .replace(/…/g, '...');

/** Whether the server has this from us: it gives pictures addresses of its own. */
const isFromHere = (sent: string, theirs: string) =>
  sent === theirs || (isPicked(sent) && theirs.startsWith(sent.slice(0, 'image: '.length)));

/** Seconds by which two clocks may differ: the servers refuse phones that are further off. */
const DRIFT = 120;

/**
 * Whether the server has taken a copy though its answer was lost; another device may have written on in it. The address of
 * a picture doesn't tell whose it is, and one that never arrived must not be taken for another device's: so a text must
 * have come with it, or the time must fit. Nor may a picture have been added, which could pass for one of ours.
 */
function hasArrived(draft: PostDraft, texts: string[], savedAt: number) {
  const {sentWords, sentWithin: [from, to] = [Infinity, 0], serverWords = []} = draft;
  if (!sentWords) return false;
  const [sent, before] = [sentWords, serverWords].map(words => textsOf(words).map(plain));
  const theirs = texts.map(plain);
  // What stood there before is no picture that was sent since.
  const isOurs = (words: string, ours = '') =>
    words === ours || (isFromHere(ours, words) && !before.includes(words));
  let found = 0;
  const added = theirs.filter(words => !(isOurs(words, sent[found]) && ++found));
  if (found < sent.length || added.some(isPicture)) return false;
  const isNews = (words: string) => theirs.includes(words) && !before.includes(words);
  const isInTime = savedAt >= from - DRIFT && savedAt <= to + DRIFT;
  return sent.some(isNews) || (!added.length && (isInTime || !sent.some(isPicked)));
}

/** A picture stays the same one when it becomes the cover. */
const thing = (words: string) => plain(words).replace(/^cover: /, 'image: ');

/**
 * The server's blocks have no uids. Those whose words are known here, wherever they stand, get the ones that they have. Of
 * the others nobody knows whether they have come: another device's picture must not pass for one of them.
 */
function withKnownUids(theirs: PostBlock[], known: BlockWords[], others: BlockWords[]) {
  const taken = new Set<string>();
  const things = known.map(([uid, words]): BlockWords => [uid, thing(words)]);
  const isKnown = (block: PostBlock) => things.some(([, words]) => words === thing(wordsOf(block)));
  // When some have come or gone, nobody knows which address belongs to which of the pictures from here.
  const unread = known.filter(([, words]) => isPicked(words));
  const isComplete = theirs.filter(each => each.type === 'image' && !isKnown(each)).length === unread.length;
  return theirs.map(block => {
    const words = wordsOf(block);
    const isFree = ([uid]: BlockWords) => !taken.has(uid);
    const same =
      known.find(one => isFree(one) && one[1] === words) ??
      things.find(one => isFree(one) && one[1] === thing(words)) ??
      (isComplete ? unread.find(one => isFree(one) && isFromHere(one[1], words)) : undefined) ??
      others.find(one => isFree(one) && one[1] === words);
    const uid = same?.[0] ?? block.uid;
    taken.add(uid);
    return {...block, uid};
  });
}

/**
 * A list with what only another one holds: each behind the one that it follows there. Where that is gone, something new may
 * have taken its place, and it stands before the next one.
 */
function weave(uids: string[], others: string[], gone: string[] = []) {
  const woven = [...uids];
  others.forEach((uid, at) => {
    if (woven.includes(uid) || gone.includes(uid)) return;
    const behind = woven.indexOf(others[at - 1]) + 1;
    const next = woven.findIndex(other => others.indexOf(other) > at);
    woven.splice(behind || (next < 0 ? woven.length : next), 0, uid);
  });
  return woven;
}

const ONCE = ['title', 'preview', 'hashtags'];
/** Of what a post has once, an empty one gives way to one that says something. */
const withoutEmpty = (blocks: PostBlock[]) =>
  blocks.filter(
    block =>
      textOf(block) ||
      !ONCE.includes(block.type) ||
      !blocks.some(other => other.type === block.type && textOf(other)),
  );

/**
 * Joins what was changed here and elsewhere since the words were `known`: a block that nobody has touched here follows the
 * server. Null when both have changed the same text.
 */
function joined(known: BlockWords[], here: PostBlock[], theirs: PostBlock[]) {
  const before = new Map(known);
  const [ownUids, theirUids] = [here, theirs].map(blocks => blocks.map(({uid}) => uid));
  const isTouched = (block: PostBlock) => before.get(block.uid) !== wordsOf(block);
  const isGone = ({uid}: PostBlock) => before.has(uid) && !theirUids.includes(uid);
  if (here.some(block => isGone(block) && isTouched(block) && textOf(block))) return null;

  const blocks = new Map(theirs.map(block => [block.uid, block]));
  for (const block of here) {
    const copy = blocks.get(block.uid);
    // There a text may be set in another way, and a picture have got its address or become the cover.
    const isFollowed = copy && !isTouched(block) && wordsOf(copy) !== wordsOf(block);
    if (!isFollowed && !isGone(block)) blocks.set(block.uid, block);
  }
  const isKept = (uid: string) => ownUids.includes(uid) || !before.has(uid);
  // A cover has a place of its own: what stood beside it in the text stays there.
  const covers = [...blocks.values()]
    .filter(block => isCover(block) && isKept(block.uid))
    .map(({uid}) => uid);
  const [ownText, theirText] = [ownUids, theirUids].map(uids => uids.filter(uid => !covers.includes(uid)));
  const own = ownText.filter(uid => blocks.has(uid));
  const others = theirText.filter(isKept);
  const isRearranged = !isEqual(
    own.filter(uid => before.has(uid)),
    known.map(([uid]) => uid).filter(uid => own.includes(uid)),
  );
  const gone = ownUids.filter(uid => !blocks.has(uid));
  const woven = isRearranged ? weave(own, others) : weave(others, ownText, gone);
  const all = withoutEmpty([...covers, ...woven].map(uid => blocks.get(uid)!));
  const ordered = applyPostRules(all);
  // Of what a post has once, each side has brought one.
  if (ordered.length < all.length) return null;
  // The same list stays: a block may just be dragged.
  const isSame = ordered.length === here.length && ordered.every((block, at) => block === here[at]);
  return isSame ? here : ordered;
}

/** Tells the copies of a post apart. */
export const printOf = ({text, date, updatedAt, active, spam, price}: OwnPost) =>
  bytesToHex(sha1(utf8ToBytes(JSON.stringify([text, date, updatedAt, active, spam, price]))));

const QUARTER = 900;
const DAY = 86_400;
/** Whether two texts may mean one time, written in two zones. */
const mayBeSameTime = (one: number, other: number) =>
  (one - other) % QUARTER === 0 && Math.abs(one - other) < DAY;

/** So many copies are remembered. */
const MOST_READ = 5;

/** The draft with what a copy says that it hasn't read yet; null when the two can't be joined. */
function withNews(draft: PostDraft, post: OwnPost): PostDraft | null {
  const {blocks: read, ...params} = serverPostParams2appParams(post);
  const {serverWords = [], sentWords} = draft;
  const full = read.filter(wordsOf);
  // The answer to the last save may have been lost.
  const isSent = hasArrived(draft, full.map(wordsOf), params.updatedAt);
  const known = (isSent && sentWords) || serverWords;
  // It may have come, and another device may have written on there.
  const theirs = withKnownUids(full, known, [...(sentWords ?? []), ...wordsIn(draft.blocks)]);
  const added = theirs.filter(({uid}, at) => uid === full[at].uid);
  // A text that only this device had stands there with more words: it has come, and was changed.
  const longer = (sentWords ?? []).filter(
    ([uid, words]) =>
      !theirs.some(block => block.uid === uid) &&
      added.some(block => plain(wordsOf(block)).startsWith(plain(words))),
  );
  const blocks = joined([...known, ...longer], draft.blocks, theirs);
  if (!blocks) return null;
  const unsent = !saysSame(wordsIn(blocks), wordsIn(theirs));
  return {
    ...draft,
    ...params,
    // In the zone of the server, a post that waits could pass for one that is out, or the other way round.
    date: draft.active && mayBeSameTime(draft.date, params.date) ? draft.date : params.date,
    blocks,
    unsent,
    updatedAt: unsent ? draft.updatedAt : params.updatedAt,
    serverWords: wordsIn(theirs),
    // An older copy, which a list has still brought, says nothing of their fate.
    sentWords: isSent ? undefined : sentWords,
  };
}

/**
 * A draft with what is new in the server's copy. No word that only one of them has is lost: where they can't be joined, the
 * words from here stand `apart`, as a draft of their own.
 */
export function withServerCopy(draft: PostDraft, post: OwnPost): {draft: PostDraft; isApart: boolean} {
  const {readCopies = []} = draft;
  const print = printOf(post);
  // A server may answer with an old copy once more: what was saved since is newer.
  const isOld = readCopies.includes(print);
  const next = isOld ? draft : withNews(draft, post);
  // Unfinished words must not take the place of what everybody reads.
  const isNewlyOut = next && isOut(next) && !isOut(draft);
  if (!next || (next.unsent && (isNewlyOut || !canEditPost(next)))) {
    const fresh = {
      id: null,
      asked: undefined,
      serverWords: undefined,
      sentWords: undefined,
      readCopies: undefined,
    };
    return {draft: {...draft, ...fresh, active: false, unsent: true}, isApart: true};
  }
  const copies = isOld ? readCopies : [...readCopies, print].slice(-MOST_READ);
  return {draft: {...next, readCopies: copies}, isApart: false};
}
