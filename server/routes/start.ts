import type {FastifyInstance} from 'fastify';
import type {RefreshAnswer, StartAnswer} from '#/types/init';
import {version} from '../../package.json';
import {hostOf, numbersIn, pageOf, type Call} from '../call';
import {adItems} from '../data/ads';
import {announcement} from '../data/announcement';
import {bookmarks} from '../data/bookmarks';
import {coinRecords, globalFigures} from '../data/coinRecords';
import {currencies} from '../data/currencies';
import {deviceOf} from '../data/devices';
import {dictionary} from '../data/dictionary';
import {newsLanguages, newsSources, webSources} from '../data/news/editions';
import {languagesOf, latestNews} from '../data/news/lists';
import {rubricLogos, rubricsIn} from '../data/news/rubrics';
import {offers, reactionKinds} from '../data/offers';
import {accountOf} from '../data/people/accounts';
import {blacklistOf} from '../data/people/relations';
import {policyPages} from '../data/policyPages';
import {ownReactions} from '../data/reactions';
import {userOf} from '../tokens';
import type {World} from '../world';

const countSources = Object.fromEntries(
  newsLanguages.map(language => [language, webSources.filter(({langCode}) => langCode === language).length]),
);

/** The articles to which a user gave each reaction. */
function articlesByReaction(world: World, userId: number | null) {
  const byCode: Record<string, number[]> = {};
  for (const [id, code] of Object.entries(ownReactions(world, 'article', userId)))
    (byCode[code] ??= []).push(Number(id));
  return byCode;
}

export function startRoutes(app: FastifyInstance, world: World) {
  const pinned = (call: Call) => {
    const {pinCoinIds, pinCoinCurrency} = call.query;
    return pinCoinIds ? coinRecords(world, hostOf(call), pinCoinCurrency, numbersIn(pinCoinIds)) : [];
  };
  const news = ({query}: Call) => {
    const {current} = world.data(announcement);
    return current.id && current.id > Number(query.lastAnnouncementId ?? 0) ? current : {};
  };

  app.get('/m-api/v6/:lang/start/', (call: Call): StartAnswer => {
    const host = hostOf(call);
    const {lang} = call.params;
    const userId = userOf(world, call);
    const account = userId === null ? undefined : accountOf(world, userId);
    const reactions = reactionKinds(lang, host);
    return {
      ...offers(lang),
      ...newsSources(host),
      settings: account?.settings,
      device: deviceOf(world, call.query.deviceToken),
      currencies: currencies(world),
      currentVersion: version,
      ip_endpoint: `${host}/address/`,
      postingLimit: 0,
      clientDefaultAvatarUrl: `${host}/pictures/avatars/0.png`,
      withUtmRegistration: true,
      clientServiceShow: true,
      rubrics: rubricsIn(lang),
      rubricsLogo: rubricLogos,
      countSources,
      articleReactions: reactions,
      commentReactions: reactions,
      timeoutFromLaunchingApp: {login: {active: true, count: 10}, farming: {count: 15}},
      schedule_app_display: {farming: {type: 'sessions', count: 10, active: true}},
      memes: {active: true},
      selvar: {active: true},
      farming: {end: false},
      trevanoAlert: [],
      announcement: news(call),
      global: {rates: globalFigures(world), alerts: []},
      coinRateAlert: [],
      ticker: pageOf(coinRecords(world, host, call.query.tickerCurrency)),
      pinCoins: pinned(call),
      bookmarks: [...(world.data(bookmarks).get(userId ?? 0) ?? [])],
      articlesLast24Hours: latestNews(world, languagesOf(call)),
      notificationCenter: {list: {items: [], page: 1, pages: 1, total: 0}, unread: false},
      advertisings: {items: adItems(host)},
      client: {
        articleReactions: articlesByReaction(world, userId),
        blacklist: blacklistOf(world, userId),
        moderator: Boolean(account?.moderator),
      },
      appDicts: dictionary,
      appDictIds: {},
      staticPages: {pages: policyPages(lang)},
    };
  });

  app.get('/m-api/v6/:lang/refresh-data/:device/', (call: Call): RefreshAnswer => {
    const {tickerCoinIds, tickerCurrency} = call.query;
    return {
      last24hours: latestNews(world, languagesOf(call)),
      announcement: news(call),
      global: {rates: globalFigures(world)},
      notificationCenter: {unread: false},
      clientServiceShow: true,
      farmingEnd: false,
      pinCoins: pinned(call),
      tickerCoins: coinRecords(world, hostOf(call), tickerCurrency, numbersIn(tickerCoinIds)),
    };
  });
}
