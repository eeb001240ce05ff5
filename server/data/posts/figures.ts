/*
 * Counts a profile's figures afresh on each call, from the public posts of one language and from
 * the follow lists. Posts in another language count neither towards the number nor towards the
 * tickers, while the follower counts ignore language.
 */
import type {PublicUserProfile} from '#/types/comments';
import type {World} from '../../world';
import {coinMention} from '../coinRecords';
import {followersOf, followingOf} from './follows';
import {topTickers} from './lists';
import {publicPosts} from './posts';

/** What a profile says about somebody's posts and followers. */
export function postFigures(
  world: World,
  host: string,
  language: string,
  authorId: number,
): Partial<PublicUserProfile> {
  const posts = publicPosts(world, language).filter(post => post.authorId === authorId);
  // The ranking comes before the cut, so the five most frequent coins remain. Every ticker id must
  // be one that coinMention knows.
  return {
    selvarNumPosts: posts.length,
    selvarNumFollowers: followersOf(world, authorId).length,
    selvarNumFollowing: followingOf(world, authorId).length,
    selvarTopPostTickers: topTickers(posts)
      .slice(0, 5)
      .map(id => coinMention(world, host, id)!),
  };
}
