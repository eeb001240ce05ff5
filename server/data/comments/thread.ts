import type {World} from '../../world';
import {pick, spread} from '../chance';
import {grownTo, timeOfOne, type Growth} from '../growth';
import {crowdIds} from '../people/crowd';
import {sampleComments} from './samples';
import {commentTexts} from './texts';

/** What people discuss: an article, or a post of the posts platform. */
export type Thread = {
  kind: 'article' | 'post';
  id: number;
  language: string;
  /** Unix seconds of its publication. */
  start: number;
  /** How the crowd's comments come in. */
  growth: Growth;
};

/** A comment as it is kept; the crowd's are made when they are asked for. */
export type Comment = {
  id: number;
  authorId: number;
  /** Unix seconds. */
  date: number;
  text: string;
  /** The comment that it answers. */
  toId?: number;
  edited?: boolean;
  deleted?: boolean;
};

type Written = Comment & {threadId: number; language: string};

/** An article's crowd comments are numbered from a thousand times its id; written ones lie above all of these. */
const PER_THREAD = 1000;
const FIRST_WRITTEN = 1e12;
/** Seconds until somebody answers a comment that a user has written. */
const ANSWER_AFTER = 45;

// Every second id is left for the answer.
const writtenId = (place: number) => FIRST_WRITTEN + 2 * place;

/** What users have written, the sample users before the start. */
const makeWritten = (world: World): Record<Thread['kind'], Written[]> => ({
  article: sampleComments(world).map((comment, place) => ({...comment, id: writtenId(place)})),
  post: [],
});
export const written = (world: World, kind: Thread['kind']) => world.data(makeWritten)[kind];

/** Who of the crowd wrote the comment with this index. */
const crowdAuthor = (threadId: number, index: number) => crowdIds[spread(threadId, index, crowdIds.length)];

const crowdCount = (world: World, {start, growth}: Thread) =>
  Math.min(PER_THREAD, grownTo(growth, world.seconds() - start));

const isWritten = (id: number) => id >= FIRST_WRITTEN;
/** Under what a comment of the crowd stands. */
export const threadIdOf = (world: World, kind: Thread['kind'], id: number) =>
  isWritten(id)
    ? written(world, kind).find(comment => comment.id === id || comment.id === id - 1)?.threadId
    : Math.floor(id / PER_THREAD);

const crowdId = (threadId: number, index: number) => threadId * PER_THREAD + index;
const crowdDate = ({start, growth}: Thread, index: number) => start + timeOfOne(growth, index);

function crowdComment(world: World, thread: Thread, index: number): Comment {
  const random = world.random(`comment ${thread.kind} ${thread.id} ${index}`);
  const {openings, followings, answers, essays} = commentTexts[thread.language] ?? commentTexts.en;
  const back = 1 + Math.floor(random() ** 2 * 14);
  const toIndex = index >= back && random() < 0.35 ? index - back : undefined;
  const opinion = () => pick(random, openings) + (random() < 0.6 ? ` ${pick(random, followings)}` : '');
  const kind = random();
  const text = kind < 0.02 ? pick(random, essays) : toIndex === undefined ? opinion() : pick(random, answers);
  const deleted = random() < 0.04;
  return {
    id: crowdId(thread.id, index),
    authorId: crowdAuthor(thread.id, index),
    date: crowdDate(thread, index),
    text: deleted ? '' : text,
    toId: toIndex === undefined ? undefined : crowdId(thread.id, toIndex),
    edited: !deleted && random() < 0.07,
    deleted,
  };
}

/** The answer that a written comment gets after a while. */
function answerTo(world: World, {id, date, language, threadId}: Written): Comment[] {
  if (world.seconds() < date + ANSWER_AFTER) return [];
  const random = world.random(`answer ${id}`);
  const text = pick(random, (commentTexts[language] ?? commentTexts.en).answers);
  const authorId = crowdAuthor(threadId, id % 7919);
  return [{id: id + 1, authorId, date: date + ANSWER_AFTER, text, toId: id}];
}

/** What others have answered to a user in some time, after the first second and up to the last. */
export const answersTo = (world: World, userId: number, after: number, until: number) =>
  (['article', 'post'] as const).flatMap(kind =>
    written(world, kind)
      .filter(({authorId}) => authorId === userId)
      .flatMap(comment => answerTo(world, comment))
      .filter(({date}) => date > after && date <= until)
      .map(answer => ({...answer, kind})),
  );

const writtenIn = (world: World, {kind, id}: Thread) =>
  written(world, kind)
    .filter(({threadId}) => threadId === id)
    .flatMap(comment => [comment, ...answerTo(world, comment)]);

export const countComments = (world: World, thread: Thread) =>
  crowdCount(world, thread) + writtenIn(world, thread).length;

/** The thread's comments from one place to another, in the order in which they were written. */
export function commentsBetween(world: World, thread: Thread, from: number, to: number): Comment[] {
  const count = crowdCount(world, thread);
  const own = writtenIn(world, thread);
  // Only the places are sorted; the texts are made for those that are asked for.
  const places = [
    ...Array.from({length: count}, (_, index) => ({
      date: crowdDate(thread, index),
      make: () => crowdComment(world, thread, index),
    })),
    ...own.map(comment => ({date: comment.date, make: () => comment})),
  ];
  return places
    .sort((a, b) => a.date - b.date)
    .slice(from, to)
    .map(({make}) => make());
}

export function findComment(world: World, thread: Thread, id: number): Comment | undefined {
  if (isWritten(id)) return writtenIn(world, thread).find(comment => comment.id === id);
  const index = id - thread.id * PER_THREAD;
  return index >= 0 && index < crowdCount(world, thread) ? crowdComment(world, thread, index) : undefined;
}

/** Adds what a user has written, now or some time ago. */
export function writeComment(
  world: World,
  {kind, id: threadId, language}: Pick<Thread, 'kind' | 'id' | 'language'>,
  comment: Omit<Comment, 'id' | 'date'> & {date?: number},
): Comment {
  const all = written(world, kind);
  const entry = {date: world.seconds(), ...comment, id: writtenId(all.length), threadId, language};
  all.push(entry);
  return entry;
}

/** What a person has written in these threads and as a user anywhere: under what, and which; the newest first. */
export function commentsBy(
  world: World,
  userId: number,
  threads: Thread[],
  threadOf: (id: number) => Thread | undefined,
) {
  const byCrowd = threads.flatMap(thread =>
    Array.from({length: crowdCount(world, thread)}, (_, index) => index)
      .filter(index => crowdAuthor(thread.id, index) === userId)
      .map(index => ({thread, id: crowdId(thread.id, index), date: crowdDate(thread, index)})),
  );
  const asUser = written(world, threads[0]?.kind ?? 'article')
    .filter(({authorId}) => authorId === userId)
    .flatMap(({id, date, threadId}) => {
      const thread = threadOf(threadId);
      return thread ? [{thread, id, date}] : [];
    });
  return [...byCrowd, ...asUser].sort((a, b) => b.date - a.date);
}
