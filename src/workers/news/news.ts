/*
 * Loads news lists, searches, feeds and single articles, and brings their counts into the store.
 * Most workers here go the same way: they note the moment, ask the server, check the answer, join
 * it to what the store holds by then, pass the counts to `takeCounts` and return the success
 * action with the new list. The moment has to be noted before the request, because it decides
 * which of the user's reactions the answer can't know yet. Whole articles take another path: their
 * text goes to files, and the success action carries none of it.
 */
import {call, put, select, take} from 'typed-redux-saga';
import * as api from '#/api/news';
import {FEED, HOT} from '#/constants/newsLists';
import {together} from '#/store/core/together';
import {commentsByArticleSetAction, reactionsByArticleSetAction} from '#/store/slices/interactions';
import {selectors} from '#/store/selectors';
import {appStartErrorAction, appStartSuccessAction} from '#/store/slices/app';
import * as news from '#/store/slices/news';
import type {RootState} from '#/store/store';
import type {FullNewsItem, NewsListItem, NewsLists} from '#/types/news';
import {utils} from '#/utils';
import {recordOf, recordsOf, tableOf} from '../checks/recordOf';
import {entriesOf, soundArticle} from '../checks/soundNews';
import {soundSources} from '../checks/soundSources';
import {moment, ownChanges} from '../ownChanges';
import {tellSuccess, tellingFailure} from '../tellUser';
import {ask, plain, worker} from '../worker';
import {commentCounts, newCounts} from './newsCounts';
import {withNewsPage} from './newsPages';
import {placeCards} from './placeCards';

const held = ({news}: RootState) => news;
const counts = ({interactions}: RootState) => interactions;

/** When the server last changed each list, in unix seconds, as of its last answer. */
const changedAt = new Map<number, number>();

/**
 * Shows the counts that came with articles, also on their cards in other lists. What the user has reacted to since they
 * were asked for is counted already.
 */
function* takeCounts(items: NewsListItem[], askedAt: number, isNewer = true) {
  // Cards of polls and advertisements may share ids with articles, so their entries must not reach
  // the counts.
  const articles = items.filter(utils.isArticle);
  const {reactions_by_article, comments_by_article} = yield* select(counts);
  const answered = utils.reactionsPicker(articles);
  // Say the answer has 4 likes and the user has added his own since: the store holds 5, and
  // without this line it would fall back to 4.
  ownChanges.reactions.since(askedAt).forEach(({articleId}) => delete answered[articleId]);
  // Only what differs is put into the store. If the answer is no newer, only articles without a
  // held count get one.
  const reactions = newCounts(answered, reactions_by_article, isNewer);
  const comments = newCounts(commentCounts(articles), comments_by_article, isNewer);
  yield* put(
    together([
      reactionsByArticleSetAction({values: reactions}),
      commentsByArticleSetAction({values: comments}),
    ]),
  );
}

// Lists are read after the answer: others may have arrived meanwhile.

const list = worker(
  news.newsListRequestAction,
  ({rubric}) => news.newsListErrorAction({rubric}),
  function* ({rubric, page}) {
    const askedAt = moment();
    // Kept from before the request, to tell afterwards whether the list has begun anew.
    const before = (yield* select(held)).list_payload[rubric];
    // Uses `call` and not `ask`, since the answer's headers are needed besides its data.
    const answer = yield* call(api.getNewsList, {rubric, page});
    if (!answer.ok) return news.newsListErrorAction({rubric});
    const body = recordOf(answer.data);
    const {list_payload} = yield* select(held);
    const now = list_payload[rubric];
    // All lists have begun anew meanwhile, perhaps in other languages: this page belongs to none of them.
    if (now && now.loaded_at !== before?.loaded_at)
      return news.newsListSuccessAction({rubric, updatedList: list_payload});
    // Built on the lists read after the answer, so that another rubric which arrived meanwhile
    // isn't overwritten with its older state.
    const lists = {...list_payload, [rubric]: withNewsPage(now, body, page)};

    // A missing or unreadable header gives 0, and such an answer counts as newer. Otherwise the
    // date must have grown: after 100, another 100 only fills gaps, while 105 replaces counts.
    // Page 2 with the same date as page 1 therefore still brings the counts of articles that had
    // none.
    const changed = Number(answer.headers?.['x-last-modified']) || 0;
    const isNewer = !changed || changed > (changedAt.get(rubric) ?? 0);
    // Must follow the comparison, or no dated answer would ever be newer than itself.
    changedAt.set(rubric, changed);
    yield* takeCounts(entriesOf(body), askedAt, isNewer);

    // Cards are placed in all the lists together; an answer for HOT goes on without that step.
    const updatedList = rubric === HOT ? lists : utils.injectAdsAndPolls(lists);
    return news.newsListSuccessAction({rubric, updatedList});
  },
);

const all = worker(news.newsAllRequestAction, news.newsAllErrorAction, function* () {
  const askedAt = moment();
  const data = yield* ask(api.getAllNews);
  const {list_payload} = yield* select(held);
  // Starts empty, so a rubric that the answer lacks isn't carried over.
  const lists: NewsLists = {};
  data.forEach(({rubricId, result}) => {
    // Without a page number this is a first page: it replaces the held one and gets a new
    // `loaded_at`, which makes `list` drop pages still on their way. The held page is passed so
    // that unchanged articles stay the same records.
    lists[rubricId] = withNewsPage(list_payload[rubricId], result ?? {});
    // No date is read for the single lists here, so the device's present second takes its place.
    // The next dated answer for a rubric is newer only if it lies after that.
    changedAt.set(rubricId, utils.currentSeconds());
  });
  yield* takeCounts(
    Object.values(lists).flatMap(({items}) => items),
    askedAt,
  );
  return news.newsAllSuccessAction(utils.injectAdsAndPolls(lists));
});

/** A guest reads the sources of his language only, so nobody knows his feed before they have come: mostly with the start. */
function* knowSources() {
  // Signed-in users never wait here, and neither does a guest whose sources are known.
  const areUnknown = (state: RootState) => !selectors.isSignedIn(state) && !state.news.sources_payload.web;
  if (!(yield* select(areUnknown))) return;
  // A running start may bring the sources, so its end is awaited, good or bad, before they are
  // asked for separately.
  if (yield* select(({app}: RootState) => app.init_fetching))
    yield* take([appStartSuccessAction.type, appStartErrorAction.type]);
  // Checked again, because the start may have failed or come without sources.
  if (yield* select(areUnknown))
    yield* put(news.newsSourcesSuccessAction(soundSources(yield* ask(api.getSources))));
}

const personalFeed = worker(
  news.newsCustomFeedRequestAction,
  news.newsCustomFeedErrorAction,
  function* (asked) {
    // Comes before the moment is noted, so that reactions made during this wait don't count as
    // later than the feed request.
    yield* call(knowSources);
    const askedAt = moment();
    const data = yield* ask(api.getPersonalFeed, asked);
    const body = recordOf(data);
    const {custom_feed_list} = yield* select(held);
    // The answer names its own page. Without one this is NaN, which isn't above 1, so the answer
    // replaces the held feed.
    const page = withNewsPage(custom_feed_list, body, Number(body.page));
    yield* takeCounts(entriesOf(body), askedAt);
    // The placing works on lists by key, so the feed is wrapped under FEED and taken out again.
    return news.newsCustomFeedSuccessAction(utils.injectAdsAndPolls({[FEED]: page})[FEED]);
  },
);

const search = worker(news.newsSearchRequestAction, news.newsSearchErrorAction, function* (query) {
  const askedAt = moment();
  // The user hears of a failure only if the request asks for that.
  const data = yield* ask(query.isTold ? tellingFailure(api.searchNews) : api.searchNews, query);
  const body = recordOf(data);
  const {search_payload, search_fetching} = yield* select(held);
  // The user has emptied the field or left meanwhile, and the screen has closed the request.
  if (!search_fetching) return news.newsSearchSuccessAction(search_payload);
  const page = withNewsPage(search_payload, body, Number(body.page));
  yield* takeCounts(entriesOf(body), askedAt);
  return news.newsSearchSuccessAction(page);
});

const byCoin = worker(news.newsByCoinRequestAction, news.newsByCoinErrorAction, function* ({coin_id, page}) {
  const askedAt = moment();
  const data = yield* ask(api.getNewsByCoin, {coin_id, page});
  const body = recordOf(data);
  const {news_by_coin_payload} = yield* select(held);
  // Advertisements in these lists come from the server and stay.
  const list = withNewsPage(news_by_coin_payload[coin_id], body, page, () => true);
  yield* takeCounts(entriesOf(body), askedAt);
  return news.newsByCoinSuccessAction({coin_id, updatedList: {...news_by_coin_payload, [coin_id]: list}});
});

const similar = worker(news.newsGetSimilarRequestAction, news.newsGetSimilarErrorAction, function* (asked) {
  const askedAt = moment();
  const data = yield* ask(api.getSimilarNews, asked);
  // The bare array is wrapped as a page, so it passes the same checks as list entries.
  const items = entriesOf({items: data}).filter(utils.isArticle);
  yield* takeCounts(items, askedAt);
  return news.newsGetSimilarSuccessAction({[asked.article_id]: items});
});

/** Whole articles go to files. One that can't be written ends in the error action, like any other fault. */
function* keep(articles: FullNewsItem[], askedAt: number) {
  // The counts go first, so they are shown even if a file can't be written. Files are written one
  // by one: a failure ends the rest but leaves the earlier ones in place.
  yield* takeCounts(articles, askedAt);
  for (const article of articles) yield* call(utils.cacheNews, article);
}

const single = worker(news.newsGetSingleRequestAction, news.newsGetSingleErrorAction, function* (asked) {
  const askedAt = moment();
  const article = soundArticle(yield* ask(api.getNewsSingle, asked));
  yield* keep([article], askedAt);
  return news.newsGetSingleSuccessAction({});
});

const offline = worker(news.newsGetOfflineRequestAction, news.newsGetOfflineErrorAction, function* (asked) {
  const askedAt = moment();
  const answered = recordsOf(yield* ask(api.newsGetOffline, asked));
  // The text of an article that has a file is never asked for again.
  const isWhole = ({id, content}: FullNewsItem) =>
    asked.article_ids.includes(Number(id)) && typeof content === 'string';
  // The filter runs before `soundArticle`, so entries that weren't asked for or have no text are
  // passed over. With 5 and 6 asked for, and 5 with text, 6 with null and 7 answered, only 5 gets
  // a file.
  yield* keep(answered.filter(isWhole).map(soundArticle), askedAt);
  return news.newsGetOfflineSuccessAction({});
});

const ads = worker(news.newsGetAdsRequestAction, news.newsGetAdsErrorAction, function* () {
  const data = yield* ask(api.newsGetAds);
  // Only arranges the placing; it runs after the success below has reached the store, and reads
  // the lists then.
  placeCards();
  return news.newsGetAdsSuccessAction({...data, items: recordsOf(recordOf(data).items)});
});

const complaint = worker(news.complaintSendRequestAction, news.complaintSendErrorAction, function* (asked) {
  yield* ask(tellingFailure(api.sendArticleComplaint), asked);
  // Reached only when the complaint got through; a failure is told by the wrapped request.
  tellSuccess('offerNews.sendSuccess');
  return news.complaintSendSuccessAction();
});

export const latest = [
  all,
  personalFeed,
  search,
  byCoin,
  similar,
  offline,
  ads,
  complaint,
  plain(news, 'newsSuggest', tellingFailure(api.newsSuggest)),
  plain(news, 'newsShare', api.onNewsShare),
  plain(news, 'newsInfolinkPress', api.onNewsInfoLink),
  plain(news, 'newsSources', api.getSources, soundSources),
  plain(news, 'newsLatest', api.getLatestNews, tableOf),
];

/**
 * Several of these may run at once, as when two rubrics load side by side, and each has to reach
 * its own end.
 */
export const every = [
  list,
  single,
  plain(news, 'newsSendStat', api.sendNewsStat),
  plain(news, 'newsAdvert', api.newsAdvertisment),
];
