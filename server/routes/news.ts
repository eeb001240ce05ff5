/*
 * Serves the news: lists, searches, single articles and what readers do with them. The list routes
 * gather stubs, light entries for articles, filter them, and let pageFrom cut a page and write out
 * only the stubs on it. Routes for one article find its stub through articleOf, which throws a 404
 * when there is none. Bookmarks and the activity counts for game missions are kept in the shared
 * world by user, and guests leave no trace in either.
 */
import type {FastifyInstance, FastifyReply} from 'fastify';
import type {AdList, FullNewsItem, LatestNews, NewsItem, NewsPage, NewsSources} from '#/types/news';
import {hostOf, numbersIn, pageOf, type Call} from '../call';
import {adItems, withAd} from '../data/ads';
import {bookmarks} from '../data/bookmarks';
import {deviceOf} from '../data/devices';
import {activityOf} from '../data/game/activity';
import {findArticle, writeArticle, type ArticleStub} from '../data/news/articles';
import {newsSources} from '../data/news/editions';
import {articlesOf, latestNews, languagesOf, listOf, listKeys} from '../data/news/lists';
import {fullArticle} from '../data/news/page';
import {isWithdrawn, newsItem, relatedTo} from '../data/news/records';
import {Refusal} from '../refusal';
import {userOf} from '../tokens';
import type {World} from '../world';
import {DAY} from '../data/times';

/**
 * The spans are subtracted from world.seconds() and compared with publication, so DAY and the
 * publication times must count in seconds too.
 */
const searchSpans: Record<string, number> = {day: DAY, week: 7 * DAY, month: 30 * DAY, year: 365 * DAY};

const ok = () => ({ok: true});

export function newsRoutes(app: FastifyInstance, world: World) {
  const articles = '/m-api/v6/:lang/articles';

  // Total and page numbers come from the whole list, while news items are written only for the
  // page. An undefined size leaves the page length to pageOf.
  const pageFrom = (call: Call, stubs: ArticleStub[], size?: number): NewsPage => {
    const {items, ...page} = pageOf(stubs, call.query.page, size);
    return {...page, items: items.map(stub => newsItem(world, hostOf(call), stub))};
  };
  const articleOf = ({params}: Call) => {
    const stub = findArticle(world, Number(params.id));
    if (!stub) throw new Refusal(404, 'error.article', 'No such article.');
    return stub;
  };
  // The counts of a list change all the time.
  const stamp = (reply: FastifyReply) => reply.header('x-last-modified', world.seconds());

  app.get(`${articles}/rubrics/all/`, (call: Call, reply): {rubricId: number; result: NewsPage}[] => {
    stamp(reply);
    const all = articlesOf(world, call);
    // Every list is cut with the same page number from the query, and the articles are gathered
    // once for all of them.
    return listKeys.map(rubricId => ({rubricId, result: pageFrom(call, listOf(world, all, rubricId))}));
  });
  app.get(`${articles}/rubrics/:id/`, (call: Call, reply): NewsPage => {
    stamp(reply);
    return pageFrom(call, listOf(world, articlesOf(world, call), Number(call.params.id)));
  });

  app.get(`${articles}/my-feed/`, (call: Call): NewsPage => {
    // A set makes each lookup cheap, as the filter runs over every article. An article has to be
    // written before its source is known.
    const ids = new Set(numbersIn(call.query.sourceIds));
    // Sources are picked in every language, whatever the news are read in.
    const stubs = articlesOf(world, call, true).filter(stub => ids.has(writeArticle(world, stub).source.id));
    return pageFrom(call, stubs);
  });

  app.get(`${articles}/search/`, (call: Call): NewsPage => {
    const {searchQuery = '', searchType, searchLocation, searchTime = ''} = call.query;
    const wanted = searchQuery.trim().toLowerCase();
    // An unknown or absent span gives minus Infinity, and no publication time is smaller than
    // that, so nothing is dropped for its age.
    const since = world.seconds() - (searchSpans[searchTime] ?? Infinity);
    // A strict search keeps the query as one phrase. Otherwise it is split at white space, and
    // "bitcoin etf" becomes two words that may stand anywhere in the text.
    const words = searchType === 'strict' ? [wanted] : wanted.split(/\s+/);
    const stubs = articlesOf(world, call).filter(stub => {
      // Age is tested first because it needs just the stub; the title and summary have to be
      // written for the text search.
      if (stub.publication < since) return false;
      const {title, summary} = writeArticle(world, stub);
      const text = (searchLocation === 'title' ? title : `${title} ${summary}`).toLowerCase();
      // In a strict search, runs of anything but letters and digits become one space and the ends
      // are padded. "bitcoin: up 5" turns into " bitcoin up 5 ", which contains " bitcoin " but
      // not " bit ". Otherwise any part of a word matches.
      const found = (word: string) =>
        searchType === 'strict'
          ? ` ${text.replace(/[^\p{L}\p{N}]+/gu, ' ')} `.includes(` ${word} `)
          : text.includes(word);
      // All words have to be found, so adding a word to a query can only narrow the result.
      return words.every(found);
    });
    return pageFrom(call, stubs);
  });

  app.get(`${articles}/coins/:id/`, (call: Call): NewsPage => {
    const id = Number(call.params.id);
    const stubs = articlesOf(world, call).filter(stub => writeArticle(world, stub).coinIds.includes(id));
    // A missing or unreadable pagesize becomes NaN, and 0 is falsy too; all of these turn into
    // undefined and so into the usual page length.
    const page = pageFrom(call, stubs, Number(call.query.pagesize) || undefined);
    // Here the server places the advertisements itself.
    return {...page, items: withAd(page.items, hostOf(call), page.page)};
  });

  app.get(`${articles}/sources/`, (call: Call): NewsSources => newsSources(hostOf(call)));
  app.get(`${articles}/last-24-hours/all/`, (call: Call): LatestNews => latestNews(world, languagesOf(call)));
  app.get(`${articles}/articles/last-24-hours/all/`, (call: Call) => latestNews(world, languagesOf(call)));

  // Unknown and withdrawn articles are left out instead of failing the whole request, so the reply
  // can be shorter than the list of ids. The order of the ids is kept.
  const offline = (call: Call): FullNewsItem[] =>
    numbersIn(call.query.ids ?? call.query.id).flatMap(id => {
      const stub = findArticle(world, id);
      return stub && !isWithdrawn(world, stub) ? [fullArticle(world, hostOf(call), stub)] : [];
    });
  app.get(`${articles}/offline/`, offline);
  app.post(`${articles}/articles/offline/`, offline);

  // Spreading turns the set into an array, as JSON would write a set as an empty object. A person
  // without bookmarks gets an empty list.
  app.get(`${articles}/bookmarks/`, (call: Call): number[] => [
    ...(world.data(bookmarks).get(userOf(world, call) ?? 0) ?? []),
  ]);
  // Marking an article twice changes nothing, since each user has a set. The article is looked up
  // only for signed-in users, so a guest gets ok for an unknown id as well.
  app.post(`${articles}/:id/bookmark/`, (call: Call) => {
    const own = world.data(bookmarks);
    const userId = userOf(world, call);
    // Guests keep their bookmarks on the device alone: nothing here says whose they are.
    if (userId !== null) own.set(userId, (own.get(userId) ?? new Set()).add(articleOf(call).id));
    return ok();
  });
  // The id is used as it comes, without looking for the article. Removing a bookmark that isn't
  // there is no error.
  app.delete(`${articles}/:id/bookmark/`, (call: Call) => {
    world
      .data(bookmarks)
      .get(userOf(world, call) ?? 0)
      ?.delete(Number(call.params.id));
    return ok();
  });

  // Paths such as search/ and bookmarks/ have the same shape as this one. Fastify prefers a fixed
  // segment to a parameter, so they still reach their own handlers.
  app.get(`${articles}/:id/`, (call: Call): FullNewsItem => {
    const stub = articleOf(call);
    // A withdrawn article still has a stub, so it answers 410 with its own message, apart from the
    // 404 for an id that never matched.
    if (isWithdrawn(world, stub)) throw new Refusal(410, 'error.article', 'The source has withdrawn it.');
    return fullArticle(world, hostOf(call), stub);
  });
  app.get(`${articles}/:id/related/`, (call: Call): NewsItem[] =>
    relatedTo(world, articleOf(call)).map(stub => newsItem(world, hostOf(call), stub)),
  );
  // Missions of the points game count what people read and share.
  app.post(`${articles}/:id/view/`, (call: Call) => {
    const userId = userOf(world, call);
    if (userId !== null) activityOf(world, userId).read++;
    return ok();
  });
  app.post(`${articles}/:id/sharing/`, ({body}: Call<{deviceToken?: string}>) => {
    // The person is found through the device named in the body, whereas a view is counted for the
    // user of the request itself.
    const {userId} = deviceOf(world, body.deviceToken ?? '');
    if (userId !== null) activityOf(world, userId).shared++;
    return ok();
  });
  app.post(`${articles}/:id/advlink/:link/:action/`, ok);

  app.get('/m-api/v6/:lang/advertisings/', (call: Call): AdList => ({items: adItems(hostOf(call))}));
  app.post('/m-api/v6/:lang/advertisings/:action/:place/', ok);
  app.post('/m-api/v6/:lang/feedback/suggest-article/', ok);
  app.post('/m-api/v6/:lang/feedback/article/', ok);
}
