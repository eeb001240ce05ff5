/*
 * Serves lists of posts, authors and hashtags, the start page that combines them, and the
 * following of authors and hashtags. Handlers pick posts or ids from the data modules, then pass
 * them through `pageFrom` or `authorsIn`, which cut out the requested page and turn it into
 * records for the reader. The start page reuses the same helpers as the separate lists, so a
 * change to one of them shows in both places.
 */
import type {FastifyInstance, FastifyReply} from 'fastify';
import type {
  SelvarAuthor,
  SelvarHashtag,
  SelvarPostPage,
  SelvarSearchPage,
  SelvarStart,
  Subscriptions,
  SubscriptionType,
} from '#/types/selvar';
import {hostOf, numbersIn, pageOf, signedIn, type Call} from '../call';
import {coinMention, tradedCoins} from '../data/coinRecords';
import {claimTopics, reactionKinds} from '../data/offers';
import {accountOf} from '../data/people/accounts';
import {followedBy, followersOf, followingOf, setFollowed} from '../data/posts/follows';
import {
  bookmarkedBy,
  countedHashtags,
  feedOf,
  postsWithHashtag,
  postsWithTicker,
  searchPosts,
  topTickers,
} from '../data/posts/lists';
import {publicPosts, writers, type Post} from '../data/posts/posts';
import {postAuthor, postItem, postPage, postReactions} from '../data/posts/records';
import {Refusal} from '../refusal';
import {userOf} from '../tokens';
import type {World} from '../world';
import {DAY} from '../data/times';

/**
 * The starting value 0 makes a post without reactions count as 0; without it `reduce` would throw
 * on an empty list.
 */
const sum = (counts: Record<string, number>) => Object.values(counts).reduce((a, b) => a + b, 0);

/** The lists of the posts platform, its search, and who follows whom. */
export function postListRoutes(app: FastifyInstance, world: World) {
  const root = '/api/v1/:lang';

  // The header with the server's time in seconds is set only when a reply is passed. On the start
  // page just the main list passes it, as several lists share one response there.
  const pageFrom = (call: Call, posts: Post[], reply?: FastifyReply): SelvarPostPage => {
    reply?.header('x-last-modified', world.seconds());
    return postPage(world, hostOf(call), posts, userOf(world, call), call.query.page);
  };
  const authorsIn = (call: Call, ids: number[]): SelvarSearchPage<SelvarAuthor> => {
    // Paging comes first, so author records are built only for the ids on the page. The remaining
    // page fields are passed on unchanged.
    const {items, ...page} = pageOf(ids, call.query.page);
    return {...page, items: items.map(id => postAuthor(world, hostOf(call), id))};
  };
  // Case is ignored, and empty words match every nickname. An id without an account gives
  // undefined and drops out, so the name search also removes ids that can't be shown.
  const named = (ids: number[], words = '') =>
    ids.filter(id => accountOf(world, id)?.user.nickname.toLowerCase().includes(words.toLowerCase()));

  /** What the reader follows, and a page of what else there is. */
  const subscriptions = {
    authors: (call: Call): Subscriptions<'authors'> => {
      // Followed authors are left out of the page of other writers, so nobody is listed on both
      // sides.
      const followed = followedBy(world, 'authors', userOf(world, call));
      return {
        subscriptions: followed.map(id => postAuthor(world, hostOf(call), id)),
        authors: authorsIn(
          call,
          writers.filter(id => !followed.includes(id)),
        ),
      };
    },
    hashtags: (call: Call): Subscriptions<'hashtags'> => {
      const followed = followedBy(world, 'hashtags', userOf(world, call));
      // One counted list is split in two, and both parts keep its order. A followed hashtag that
      // is not among those counted for this language does not appear.
      const all = countedHashtags(world, call.params.lang);
      return {
        subscriptions: all.filter(({id}) => followed.includes(id)),
        hashtags: pageOf(
          all.filter(({id}) => !followed.includes(id)),
          call.query.page,
        ),
      };
    },
  };

  app.get(`${root}/start/`, (call: Call, reply): SelvarStart => {
    const host = hostOf(call);
    const {lang} = call.params;
    const userId = userOf(world, call);
    const posts = publicPosts(world, lang);
    // Posts dated exactly a day ago are already out. The applause is summed once for each post
    // before sorting, so the comparison doesn't count reactions again and again.
    const today = posts
      .filter(({date}) => date > world.seconds() - DAY)
      .map(post => ({post, applause: sum(postReactions(world, post))}))
      .sort((a, b) => b.applause - a.applause)
      .map(({post}) => post);
    // A set keeps the first occurrence, so authors of today's most applauded posts lead and
    // authors of the other posts fill up the rest. If today's posts are by 3, 5, 3 and an older
    // one is by 7, the result is 3, 5, 7.
    const busiest = [...new Set([...today, ...posts].map(({authorId}) => authorId))];
    // Only the first 100 coins compete. Sorted by change, the first five are the gainers; the last
    // five are reversed so that the lowest change leads. With fewer than ten coins the two lists
    // overlap: of 8 coins, the fourth and fifth are in both.
    const coins = tradedCoins(world, host)
      .slice(0, 100)
      .map(coin => ({...coin, volumeUsd24h: coin.volume24hUsd}))
      .sort((a, b) => b.percentChange24h - a.percentChange24h);
    // `writers` is copied before sorting because `sort` works in place and would reorder the list
    // that other handlers read.
    return {
      subscriptions: {authors: subscriptions.authors(call), hashtags: subscriptions.hashtags(call)},
      byBookmarks: pageFrom(call, bookmarkedBy(world, userId)),
      mySelvar: pageFrom(call, feedOf(world, lang, userId)),
      posts: pageFrom(call, posts, reply),
      postsDay: {posts: today.map(post => postItem(world, host, post))},
      authorsDay: busiest.slice(0, 8).map(id => postAuthor(world, host, id)),
      authorsTrending: [...writers]
        .sort((a, b) => followersOf(world, b).length - followersOf(world, a).length)
        .slice(0, 8)
        .map(id => postAuthor(world, host, id)),
      topHashtags: countedHashtags(world, lang).slice(0, 12),
      topTickers: topTickers(posts)
        .slice(0, 12)
        .map(id => coinMention(world, host, id)!),
      topTickersDay: {gainers: coins.slice(0, 5), lossers: coins.slice(-5).reverse()},
      postReactions: reactionKinds(lang, host),
      topicsClaimsPosts: claimTopics(lang),
      topicsClaimsComments: claimTopics(lang),
    };
  });

  // The query loses its first # and its capitals, so "#Fresh" looks for "fresh". Names are
  // compared as they are, which relies on their being in lower case. A missing query matches every
  // hashtag.
  app.get(`${root}/hashtags/search/`, ({params, query}: Call): SelvarHashtag[] =>
    countedHashtags(world, params.lang).filter(({name}) =>
      name.includes((query.q ?? '').replace('#', '').toLowerCase()),
    ),
  );
  app.get(`${root}/authors/search/`, (call: Call): SelvarSearchPage<SelvarAuthor> => {
    // Without requested specializations everybody found by name stays. Otherwise one match is
    // enough, be it the base or an additional one; an account that has none counts as having base
    // 0.
    const specs = numbersIn(call.query.specializations);
    const ids = named([1, ...writers], call.query.q).filter(id => {
      const {base = 0, additional = []} = accountOf(world, id)?.user.specializations ?? {};
      return !specs.length || [base, ...additional].some(spec => specs.includes(spec));
    });
    return authorsIn(call, ids);
  });

  app.get(`${root}/posts/`, (call: Call, reply): SelvarPostPage => {
    // The two id lists arrive as text and are replaced by numbers, while the other search fields
    // go on as they were sent.
    const {authors, hashtags, ...search} = call.query;
    const lists = {authors: numbersIn(authors), hashtags: numbersIn(hashtags)};
    return pageFrom(call, searchPosts(world, call.params.lang, {...search, ...lists}), reply);
  });
  // The router prefers fixed segments to parameters, so this path and the bookmarks one are not
  // taken for a post's `:id`.
  app.get(`${root}/posts/my-selvar/`, (call: Call, reply): SelvarPostPage =>
    pageFrom(call, feedOf(world, call.params.lang, userOf(world, call)), reply),
  );
  app.get(`${root}/posts/bookmarks/`, (call: Call, reply): SelvarPostPage =>
    pageFrom(call, bookmarkedBy(world, userOf(world, call)), reply),
  );
  app.get(`${root}/posts/tickers/:id/`, (call: Call, reply): SelvarPostPage =>
    pageFrom(call, postsWithTicker(publicPosts(world, call.params.lang), Number(call.params.id)), reply),
  );
  app.get(`${root}/posts/hashtags/:id/`, (call: Call, reply): SelvarPostPage =>
    pageFrom(call, postsWithHashtag(publicPosts(world, call.params.lang), [Number(call.params.id)]), reply),
  );

  // Both kinds of subscription get the same three routes. `type` is a new constant in each round,
  // so every handler keeps its own.
  for (const type of ['authors', 'hashtags'] satisfies SubscriptionType[]) {
    app.get(`${root}/subscriptions/${type}/`, (call: Call) => subscriptions[type](call));
    const follow = (follows: boolean) => (call: Call) => {
      const id = Number(call.params.id);
      // Only authors are looked up here, and this happens before the sign-in check, so an unknown
      // author gives 404 to guests as well.
      if (type === 'authors' && !accountOf(world, id)) throw new Refusal(404, 'error.not_found');
      setFollowed(world, type, signedIn(world, call), id, follows);
      return {ok: true};
    };
    app.post(`${root}/subscriptions/${type}/:id/`, follow(true));
    app.delete(`${root}/subscriptions/${type}/:id/`, follow(false));
  }
  const people = {followers: followersOf, following: followingOf};
  // The id in the path is the account whose lists are shown, which need not be the reader's. The
  // optional `q` narrows them by nickname.
  for (const [kind, of] of Object.entries(people)) {
    app.get(`${root}/subscriptions/${kind}/:id/`, (call: Call): SelvarSearchPage<SelvarAuthor> =>
      authorsIn(call, named(of(world, Number(call.params.id)), call.query.q)),
    );
  }
}
