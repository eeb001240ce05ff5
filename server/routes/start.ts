/*
 * Answers the two calls that fill the app with data: a large one at its start and a small one that
 * refreshes the parts that change. Both gather their pieces from the data modules and hand them
 * the world, which holds the state. The start call first settles who is asking and on which
 * device, because the user id and the device token select most of the personal parts. Both share
 * the helpers for pinned coins and for the announcement.
 */
import type {FastifyInstance} from 'fastify';
import type {RefreshAnswer, StartAnswer} from '#/types/init';
import {version} from '../../package.json';
import {hostOf, numbersIn, pageOf, type Call} from '../call';
import {adItems} from '../data/ads';
import {alertsOf} from '../data/alerts/alerts';
import {coinAlert, folioAlert, globalAlert} from '../data/alerts/records';
import {announcement} from '../data/announcement';
import {bookmarks} from '../data/bookmarks';
import {coinRecords, globalFigures, tradedCoins} from '../data/coinRecords';
import {currencies} from '../data/currencies';
import {startOn} from '../data/devices';
import {dictionary} from '../data/dictionary';
import {cycleOf} from '../data/game/activity';
import {missionNames} from '../data/game/missions';
import {newsLanguages, newsSources, webSources} from '../data/news/editions';
import {languagesOf, latestNews} from '../data/news/lists';
import {rubricLogos, rubricsIn} from '../data/news/rubrics';
import {hasUnread} from '../data/notifications/center';
import {defaultPushSettings, pushSettings} from '../data/notifications/settings';
import {offers, reactionKinds} from '../data/offers';
import {accountOf} from '../data/people/accounts';
import {blacklistOf} from '../data/people/relations';
import {policyPages} from '../data/policyPages';
import {foliosOf} from '../data/portfolios/portfolios';
import {ownReactions} from '../data/reactions';
import {userOf} from '../tokens';
import {notificationPage} from './notifications';
import type {World} from '../world';

/**
 * Counted once when the module loads. A language without web sources still gets an entry, with 0.
 */
const countSources = Object.fromEntries(
  newsLanguages.map(language => [language, webSources.filter(({langCode}) => langCode === language).length]),
);

/**
 * Mission names are spread last, so they win over a dictionary text with the same key. A language
 * without mission names keeps just its dictionary.
 */
const appDicts = Object.fromEntries(
  Object.entries(dictionary).map(([language, texts]) => [language, {...texts, ...missionNames[language]}]),
);

/** The articles to which a user gave each reaction. */
function articlesByReaction(world: World, userId: number | null) {
  // Turns article-to-reaction into reaction-to-articles: {12: 'a', 15: 'a', 20: 'b'} becomes {a:
  // [12, 15], b: [20]}. Object keys are texts, so the ids are made numbers again.
  const byCode: Record<string, number[]> = {};
  for (const [id, code] of Object.entries(ownReactions(world, 'article', userId)))
    (byCode[code] ??= []).push(Number(id));
  return byCode;
}

const banners = (host: string) =>
  Object.fromEntries(newsLanguages.map(language => [language, `${host}/pictures/game/${language}.png`]));

export function startRoutes(app: FastifyInstance, world: World) {
  const pinned = (call: Call) => {
    const {pinCoinIds, pinCoinCurrency} = call.query;
    // Without pinCoinIds the list is empty and no records are looked up.
    return pinCoinIds ? coinRecords(world, hostOf(call), pinCoinCurrency, numbersIn(pinCoinIds)) : [];
  };
  const news = ({query}: Call) => {
    const {current} = world.data(announcement);
    // Sent only while it is newer than the last one the app has seen: with current id 5, a caller
    // that names 4 gets it and one that names 5 gets an empty object. A missing parameter counts
    // as 0, and an announcement without an id is never sent.
    return current.id && current.id > Number(query.lastAnnouncementId ?? 0) ? current : {};
  };

  app.get('/m-api/v6/:lang/start/', (call: Call): StartAnswer => {
    const host = hostOf(call);
    const {lang} = call.params;
    // Null means a guest, who gets an answer too. A token that is no longer good makes userOf
    // throw, so the whole start is refused rather than answered as for a guest.
    const userId = userOf(world, call);
    const account = userId === null ? undefined : accountOf(world, userId);
    const device = startOn(world, call.query.deviceToken, userId);
    // From here on the token in the device record counts, not the one in the query: notifications
    // and the global and coin alerts are all looked up by it.
    const {deviceToken} = device;
    const reactions = reactionKinds(lang, host);
    // First, since alerts that have just reported are switched off in this very answer.
    const notificationCenter = {
      list: notificationPage(world, deviceToken, lang),
      unread: hasUnread(world, deviceToken),
    };
    // A guest is looked up under id 0 for portfolios and bookmarks, so nothing may be stored under
    // that id. For a guest the settings and article settings stay undefined and the game cycle
    // adds nothing, because spreading false yields no keys. For a signed-in user the fields of
    // cycleOf come last and replace end or banners if they share a name. Someone who has saved no
    // push settings gets the defaults for the language.
    return {
      ...offers(lang),
      ...newsSources(host),
      settings: account?.settings,
      device,
      currencies: currencies(world),
      currentVersion: version,
      ip_endpoint: `${host}/address/`,
      postingLimit: 0,
      clientDefaultAvatarUrl: `${host}/pictures/avatars/nobody.png`,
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
      farming: {end: false, banners: banners(host), ...(userId !== null && cycleOf(world, userId))},
      trevanoAlert: foliosOf(world, userId ?? 0).map(({id}) => ({
        trevanoId: id,
        alerts: alertsOf(world, 'folios', id).map(folioAlert),
      })),
      announcement: news(call),
      global: {
        rates: globalFigures(world),
        alerts: alertsOf(world, 'globals', deviceToken).map(alert => globalAlert(alert, lang)),
      },
      coinRateAlert: alertsOf(world, 'coins', deviceToken).map(alert => coinAlert(world, host, alert)),
      ticker: pageOf(tradedCoins(world, host, call.query.tickerCurrency)),
      pinCoins: pinned(call),
      bookmarks: [...(world.data(bookmarks).get(userId ?? 0) ?? [])],
      articlesLast24Hours: latestNews(world, languagesOf(call)),
      notificationCenter,
      advertisings: {items: adItems(host)},
      client: {
        articleSettings:
          userId === null ? undefined : (world.data(pushSettings).get(userId) ?? defaultPushSettings(lang)),
        articleReactions: articlesByReaction(world, userId),
        blacklist: blacklistOf(world, userId),
        moderator: Boolean(account?.moderator),
      },
      appDicts,
      appDictIds: {},
      staticPages: {pages: policyPages(lang)},
    };
  });

  // The device token comes from the path here and is used as it stands; no device record is
  // started. Only the unread mark is sent, not the list of notifications.
  app.get('/m-api/v6/:lang/refresh-data/:device/', (call: Call): RefreshAnswer => {
    // The ticker holds just the coins the app names, whereas the start answer chooses a page of
    // the traded coins itself.
    const {tickerCoinIds, tickerCurrency} = call.query;
    return {
      last24hours: latestNews(world, languagesOf(call)),
      announcement: news(call),
      global: {rates: globalFigures(world)},
      notificationCenter: {unread: hasUnread(world, call.params.device)},
      clientServiceShow: true,
      farmingEnd: false,
      pinCoins: pinned(call),
      tickerCoins: coinRecords(world, hostOf(call), tickerCurrency, numbersIn(tickerCoinIds)),
    };
  });
}
