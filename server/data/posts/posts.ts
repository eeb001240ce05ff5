/*
 * Crowd posts are worked out, not stored: a running number and a language give the id, and date,
 * author and text follow from it, so the same id leads to the same post again. Users' posts live
 * in one array per world, which is changed in place. Both kinds share one type, so that lists and
 * records treat them alike, and ids from FIRST_WRITTEN upwards mark the stored ones. publicPosts
 * merges both kinds for one language, while findPost goes by the id alone.
 */
import type {PostText} from '#/types/selvar';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {between, spread} from '../chance';
import type {Thread} from '../comments/thread';
import type {Growth} from '../growth';
import {crowdIds} from '../people/crowd';
import {postTexts} from './texts';
import {writePost} from './write';
import {DAY, FIRST_TIME, HOUR} from '../times';

/**
 * Limits only the crowd's posts in lists. findPost still reaches older ones, so a bookmark
 * outlives the list.
 */
const KEPT = 21 * DAY;
/**
 * Must stay above all crowd ids. English has the shortest interval: 8,760 hours a year / 1.5 =
 * 5,840 numbers, times 5 languages = 29,200 ids a year, so the range lasts for over 300 years.
 */
const FIRST_WRITTEN = 10_000_000;
const languages = Object.keys(postTexts);
/**
 * Length of the time slot that holds one crowd post. Each key of postTexts needs an entry here, or
 * the dates of that language become NaN.
 */
const intervals: Record<string, number> = {
  en: 1.5 * HOUR,
  de: 9 * HOUR,
  ru: 9 * HOUR,
  es: 11 * HOUR,
  ar: 13 * HOUR,
};

/** Those of the crowd who write posts. */
export const writers = crowdIds.slice(0, 22);

export type Post = {
  id: number;
  authorId: number;
  language: string;
  /** Unix seconds of the publication, which may lie ahead, and of the last change. */
  date: number;
  updatedAt: number;
  /** Made when it is needed; of users' posts it is what they saved. */
  text: (host: string) => PostText;
  /** Published, once its date has come. */
  active: boolean;
  spam: boolean;
};

/** The crowd's texts that were asked for; lists and tags read them again and again. */
const readTexts = () => new Map<string, PostText>();

/**
 * The host is part of the key because a text made for one host does not suit another. The language
 * is not, since the id already contains it.
 */
function crowdText(world: World, host: string, id: number, language: string, number: number) {
  const texts = world.data(readTexts);
  const key = `${host} ${id}`;
  const text = texts.get(key) ?? writePost(world, host, id, language, number);
  texts.set(key, text);
  return text;
}

function crowdPost(world: World, language: string, number: number): Post {
  // Interleaves the languages: number 3 in the third of five gives 3 * 5 + 2 = 17, which findPost
  // takes apart again.
  const id = number * languages.length + languages.indexOf(language);
  const interval = intervals[language];
  // The offset moves a post within its own slot, so posts do not appear at regular times but keep
  // the order of their numbers.
  const date = FIRST_TIME + number * interval + spread(id, 1, interval);
  return {
    id,
    authorId: writers[spread(id, 2, writers.length)],
    language,
    date,
    updatedAt: date,
    // Deferred, so that building hundreds of posts for a list writes no text until somebody reads
    // one.
    text: host => crowdText(world, host, id, language, number),
    active: true,
    spam: false,
  };
}

const emptyText = (title: string): PostText => ({
  title,
  announcement: null,
  image: null,
  hashtags: null,
  blocks: [],
});

/** What the first sample user has published, is writing, and was refused. */
const samples: {title: string; announcement: string; hoursAgo: number; state: Partial<Post>}[] = [
  {
    title: 'Patience is a strategy',
    announcement: 'Why I sold nothing this year, and what it did to my evenings.',
    hoursAgo: 120,
    state: {active: true},
  },
  {
    title: 'The one-page portfolio',
    announcement: 'If it does not fit on one page, it is too complicated for me.',
    hoursAgo: 48,
    state: {active: true},
  },
  {
    title: 'Good coffee, bad trades',
    announcement: 'A list of my worst decisions, with the time of day.',
    hoursAgo: 8,
    state: {active: true},
  },
  {title: 'Notes for a talk about wallets', announcement: 'Still raw.', hoursAgo: 3, state: {}},
  {title: 'Buy my course!!!', announcement: 'A joke that went wrong.', hoursAgo: 144, state: {spam: true}},
];

/**
 * The state is spread last and overrides the defaults: an empty one leaves a draft, and the
 * refused sample is spam without ever being active.
 */
const makeWritten = (world: World): Post[] =>
  samples.map(({title, announcement, hoursAgo, state}, at) => {
    const date = world.seconds() - hoursAgo * HOUR;
    const id = FIRST_WRITTEN + at;
    const text = (host: string) => ({...writePost(world, host, id, 'en', at), title, announcement});
    return {
      id,
      authorId: 1,
      language: 'en',
      date,
      updatedAt: date,
      text,
      active: false,
      spam: false,
      ...state,
    };
  });
/**
 * createDraft and removePost change this very array, so callers must not sort it or hand out parts
 * of it as their own.
 */
const written = (world: World) => world.data(makeWritten);

export const isPublic = (world: World, {active, spam, date}: Post) =>
  active && !spam && date <= world.seconds();

/** What can be read in a language, the newest first. */
export function publicPosts(world: World, language: string) {
  const now = world.seconds();
  const interval = intervals[language] ?? intervals.en;
  const edition = language in intervals ? language : 'en';
  // The slot that has already begun. Its offset may still put the post ahead of now, which is why
  // the crowd goes through isPublic as well.
  const last = Math.floor((now - FIRST_TIME) / interval);
  const crowd = Array.from({length: Math.ceil(KEPT / interval)}, (_, back) =>
    crowdPost(world, edition, last - back),
  );
  return [...crowd, ...written(world).filter(post => post.language === edition)]
    .filter(post => isPublic(world, post))
    .sort((a, b) => b.date - a.date);
}

/**
 * Returns users' drafts and spam too, so whoever shows the result to others has to ask isPublic,
 * as bookmarkedBy does.
 */
export function findPost(world: World, id: number) {
  if (id >= FIRST_WRITTEN) return written(world).find(post => post.id === id);
  const post = crowdPost(world, languages[id % languages.length], Math.floor(id / languages.length));
  // The id is judged only here, after the post was built. That costs little, because no text is
  // written until it is asked for.
  return Number.isInteger(id) && id >= 0 && post.date <= world.seconds() ? post : undefined;
}

/**
 * Includes drafts and refused posts. The filter makes a new array, so sorting leaves the shared
 * one as it is.
 */
export const postsWrittenBy = (world: World, authorId: number) =>
  written(world)
    .filter(post => post.authorId === authorId)
    .sort((a, b) => b.updatedAt - a.updatedAt);

export function createDraft(world: World, authorId: number, language: string, title: string) {
  const all = written(world);
  const now = world.seconds();
  // The samples take 10,000,000 to 10,000,004, so the first draft gets 10,000,005. With an empty
  // list the spread adds nothing and the result is 10,000,001.
  const id = Math.max(FIRST_WRITTEN, ...all.map(post => post.id)) + 1;
  const text = emptyText(title);
  const post: Post = {
    id,
    authorId,
    language,
    date: now,
    updatedAt: now,
    text: () => text,
    active: false,
    spam: false,
  };
  all.push(post);
  return post;
}

/** A post that this user wrote and may change. */
export function ownPost(world: World, id: number, userId: number) {
  // Crowd posts are not in this list and give 404, even to the account named as their author. The
  // result is the stored object itself, so changing it changes the post.
  const post = written(world).find(each => each.id === id);
  if (!post) throw new Refusal(404, 'error.not_found');
  if (post.authorId !== userId) throw new Refusal(403, 'error.forbidden');
  return post;
}

/**
 * Needs the stored object, as ownPost returns it. indexOf compares by identity, and for a copy its
 * -1 would make splice take the last post.
 */
export function removePost(world: World, post: Post) {
  const all = written(world);
  all.splice(all.indexOf(post), 1);
}

/**
 * Draws below 0 are raised to 0, which leaves some posts without any discussion.
 */
const growthOfComments = (world: World, id: number): Growth => ({
  total: Math.max(0, between(world.random(`post discussion ${id}`), -4, 45)),
  span: 2 * DAY,
  haste: 1.6,
});

export const postThread = (world: World, {id, language, date}: Post): Thread => ({
  kind: 'post',
  id,
  language,
  start: date,
  growth: growthOfComments(world, id),
});

/** All reactions to a post together. */
export const postApplause = (world: World, {id}: Post): Growth => ({
  total: Math.round(world.random(`post applause ${id}`)() ** 2 * 180) + 6,
  span: 3 * DAY,
  haste: 1.8,
});
