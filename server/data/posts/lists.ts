import type {SelvarHashtag} from '#/types/selvar';
import type {World} from '../../world';
import {followedBy} from './follows';
import {hashtags} from './hashtags';
import {findPost, isPublic, publicPosts, type Post} from './posts';
import {DAY} from '../times';

/** The posts that each user has bookmarked, by user id; the newest last. */
export const bookmarkedPosts = () => new Map<number, Set<number>>();

/** The texts' pictures need no address where only tags are read. */
const NO_HOST = '';

const tagsOf = (post: Post) => {
  const {hashtags: own, blocks} = post.text(NO_HOST);
  const inText = blocks.flatMap(block => (block.type === 'text' ? (block.text_values ?? []) : []));
  return {
    hashtags: Object.values(own?.value ?? []).map(({id}) => id),
    tickers: inText.flatMap(({type, id}) => (type === 'ticker' && id !== null ? [id] : [])),
  };
};

export const postsWithHashtag = (posts: Post[], ids: number[]) =>
  posts.filter(post => tagsOf(post).hashtags.some(id => ids.includes(Number(id))));
export const postsWithTicker = (posts: Post[], coinId: number) =>
  posts.filter(post => tagsOf(post).tickers.includes(coinId));

/** The coins that posts are about, the most frequent first. */
export function topTickers(posts: Post[]) {
  const counts = new Map<number, number>();
  for (const id of posts.flatMap(post => tagsOf(post).tickers)) counts.set(id, (counts.get(id) ?? 0) + 1);
  return [...counts].sort(([, a], [, b]) => b - a).map(([id]) => id);
}

/** All hashtags with the number of posts that carry them, the most frequent first. */
export function countedHashtags(world: World, language: string): SelvarHashtag[] {
  const used = publicPosts(world, language).flatMap(post => tagsOf(post).hashtags);
  return hashtags(world)
    .map(tag => ({...tag, numPosts: used.filter(id => id === tag.id).length}))
    .sort((a, b) => b.numPosts - a.numPosts);
}

/** What the authors and hashtags that a user follows have brought. */
export function feedOf(world: World, language: string, userId: number | null) {
  const posts = publicPosts(world, language);
  const authors = followedBy(world, 'authors', userId);
  const byHashtag = new Set(postsWithHashtag(posts, followedBy(world, 'hashtags', userId)));
  return posts.filter(post => authors.includes(post.authorId) || byHashtag.has(post));
}

/** What a user has bookmarked, the newest bookmark first. */
export const bookmarkedBy = (world: World, userId: number | null) =>
  [...(world.data(bookmarkedPosts).get(userId ?? 0) ?? [])].reverse().flatMap(id => {
    const post = findPost(world, id);
    return post && isPublic(world, post) ? [post] : [];
  });

type Search = {q?: string; dateFrom?: string; dateTo?: string; authors?: number[]; hashtags?: number[]};

/** The dates name the beginnings of the first and of the last day. */
export function searchPosts(world: World, language: string, search: Search) {
  const {q = '', dateFrom = 0, dateTo, authors = [], hashtags: tags = []} = search;
  const [from, to] = [Number(dateFrom), dateTo ? Number(dateTo) + DAY : Infinity];
  const words = q.toLowerCase();
  const found = publicPosts(world, language).filter(post => {
    if (post.date < from || post.date >= to) return false;
    if (authors.length && !authors.includes(post.authorId)) return false;
    const {title, announcement} = post.text(NO_HOST);
    return `${title} ${announcement}`.toLowerCase().includes(words);
  });
  return tags.length ? postsWithHashtag(found, tags) : found;
}
