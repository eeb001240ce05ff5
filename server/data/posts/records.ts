/*
 * Turns posts into the records that the app receives. postItem is the base: fullPost adds the
 * whole text to it, and postPage builds one for each item of a page, while ownPostRecord stands
 * apart and shows an author the state of a post. Counts of comments and reactions are derived from
 * the post's age at the time of the call. Nothing here checks whether a post is public, so callers
 * have to pass posts that the reader may see.
 */
import type {ApiPost, FullPost, OwnPost, SelvarAuthor, SelvarPostPage} from '#/types/selvar';
import {pageOf} from '../../call';
import type {World} from '../../world';
import {spread} from '../chance';
import {countComments} from '../comments/thread';
import {grownTo} from '../growth';
import {accountOf} from '../people/accounts';
import {authorRecord} from '../people/records';
import {ownReactions, reactionSummary} from '../reactions';
import {followersOf} from './follows';
import {postApplause, postThread, type Post} from './posts';

/**
 * Pads 5 to "05" and leaves longer values alone, so the year passes through unchanged.
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "31.12.2024 23:59:59", which the app reads as a time of its own zone; here both run on one computer. */
export function dateText(seconds: number) {
  // Date counts in milliseconds, and getMonth below starts at 0 for January, hence the factor and
  // the + 1.
  const date = new Date(seconds * 1000);
  const day = [date.getDate(), date.getMonth() + 1, date.getFullYear()].map(twoDigits).join('.');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
}

export function postAuthor(world: World, host: string, id: number): SelvarAuthor {
  // Goes through all accounts, once for every post in a list, so it pays to cut the page before
  // building items.
  const followers = followersOf(world, id).length;
  return {
    ...authorRecord(world, host, id),
    selvarNumFollowers: followers,
    selvarNumFollowers24h: Math.min(followers, spread(id, Math.floor(world.seconds() / 86_400), 6)),
    baseSpecialization: accountOf(world, id)?.user.specializations?.base,
  };
}

/**
 * The growth is read at the post's age in seconds, so the sum of reactions depends on when it is
 * asked for.
 */
export const postReactions = (world: World, post: Post) =>
  reactionSummary(world, 'post', post.id, grownTo(postApplause(world, post), world.seconds() - post.date));

/** A post as lists carry it. */
export function postItem(world: World, host: string, post: Post): ApiPost {
  // Missing parts of a text become empty strings here, whereas ownPostRecord passes the text on
  // with its nulls.
  const text = post.text(host);
  return {
    id: post.id,
    title: text.title ?? '',
    announcement: text.announcement ?? '',
    image: text.image?.value ?? '',
    date: dateText(post.date),
    author: postAuthor(world, host, post.authorId),
    numComments: countComments(world, postThread(world, post)),
    reactions: postReactions(world, post),
    hasVideo: text.blocks.some(({type}) => type === 'video'),
  };
}

export const fullPost = (world: World, host: string, post: Post): FullPost => ({
  ...postItem(world, host, post),
  text: post.text(host),
});

/**
 * A refused post can be draft and spam at once, since draft only mirrors active.
 */
export const ownPostRecord = (host: string, post: Post): OwnPost => ({
  id: post.id,
  text: post.text(host),
  date: dateText(post.date),
  updatedAt: dateText(post.updatedAt),
  draft: !post.active,
  active: post.active,
  spam: post.spam,
  price: null,
});

/** One page of posts, with the reader's own reactions. */
export function postPage(
  world: World,
  host: string,
  posts: Post[],
  userId: number | null,
  page?: string,
): SelvarPostPage {
  // Only the items of this page are turned into records and asked for reactions; the total covers
  // all posts passed in.
  const {items, total, ...rest} = pageOf(posts, page, 10);
  return {
    ...rest,
    posts: items.map(post => postItem(world, host, post)),
    clientReactions: ownReactions(
      world,
      'post',
      userId,
      items.map(({id}) => id),
    ),
    numPosts: total,
  };
}
