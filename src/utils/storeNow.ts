/*
 * Turns functions that take the state as their first argument into functions that fetch it
 * themselves. The wrapper now calls getState() on each call and puts the result before the
 * caller's arguments, so an answer reflects whatever was dispatched just before. Most of the
 * wrapped functions are selectors; the rest come from the schedules, news and portfolio modules
 * and work out their answer from the state they are given.
 */
import {selectors} from '#/store/selectors';
import {store, type RootState} from '#/store/store';
import type {FolioId} from '#/types/folio';
import * as schedules from './app/schedules';
import {newsTabs} from './news/newsTabs';
import * as placement from './news/placement';
import * as figures from './portfolio/folio';

// What the store holds at the moment of the call, for workers, requests and event handlers. While something is drawn, it
// is selected from the store instead: React Compiler keeps what such a call returned first. The linter reads the names
// here.

const now =
  <About extends unknown[], Answer>(question: (state: RootState, ...about: About) => Answer) =>
  (...about: About) =>
    question(store.getState(), ...about);

/**
 * The selector is looked up once, while this module loads, but the state only when the function is
 * called. Importing the module therefore needs no filled store, though it does need selectors to
 * be ready: an import cycle that leaves it undefined fails right here.
 */
export const getUserParams = now(selectors.userRecord);
export const loggedIn = now(selectors.isSignedIn);
export const getUserId = now(selectors.userId);
export const isModerator = now(selectors.isModerator);
export const getDefaultAvatar = now(selectors.defaultAvatar);
export const getUserAvatar = now(selectors.userAvatar);
export const userBanned = now(selectors.isBanned);
export const isUserBlockedById = now(selectors.isBlocked);
export const getUserNewsReactions = now(selectors.ownArticleReaction);
export const getUserCommentReactions = now(selectors.ownCommentReaction);
export const getReadableSpecs = now(selectors.specNames);
export const filterViableSpecs = now(selectors.offeredSpecs);

export const selvarEnabled = now(selectors.selvarEnabled);
export const memesEnabled = now(selectors.memesEnabled);
/**
 * Doesn't ask the store; it is a function so that it is called like its neighbours.
 */
export const farmingEnabled = () => true;
export const userServicesEnabled = now(selectors.userServicesEnabled);
export const newsCtlgIconsEnabled = now(selectors.newsIconsEnabled);
export const isNewsPreviewEnabled = now(selectors.newsPreviewEnabled);
export const isDarkModeEnabled = now(selectors.darkModeEnabled);
export const shouldDisplayFarmingReferralInput = now(selectors.asksForReferral);
export const shouldDisplayPromocodeInput = now(selectors.asksForPromoCode);

export const isAppForeground = now(selectors.isInFront);
export const getApiUrl = now(selectors.apiUrl);
/**
 * Builds a new object on each call, so two results are never identical even when the settings are
 * the same; compare the fields instead.
 */
export const getApiDebugSettings = now(({app: {bytes_received, show_api_errors}}) => ({
  countBytesReceived: bytes_received,
  isLoggingErrorsEnabled: show_api_errors,
}));
export const getAnalyticsDeviceToken = now(selectors.analyticsToken);
export const getVariant = now(selectors.textVariant);
export const isMigrated = now(selectors.isMigrated);
export const isDebugLoggingEnabled = now(selectors.isDebugLoggingEnabled);
/**
 * The schedules work on the app slice alone, so it is taken out of the state before they are
 * called.
 */
export const shouldAskToRate = now(({app}) => schedules.shouldAskToRate(app));
/** Whether the server's schedule sends the user to a promotion on this start, and whether at once. */
export const checkRedirect = now(({app}, key: string = '', since: number = 0, force: boolean = false) =>
  schedules.checkRedirect(app, {key, since, force}),
);

export const getSupportedLangs = now(selectors.languages);
export const langCode2Name = now(selectors.languageName);
export const getLang = now(selectors.ownLanguageName);

export const getCurrencies = now(selectors.currencies);
export const getCurrencySign = now(selectors.currencySign);

export const getMainFolioId = now(selectors.mainFolioId);
export const getActiveFolioCoins = now(selectors.activeFolioCoins);
export const getActiveFolioSort = now(selectors.activeFolioSort);
/**
 * The id follows the state, so callers pass the id alone. The sort comes wrapped as active_sort,
 * in a new object each time.
 */
export const getSortByFolio = now((state, id: FolioId) => ({active_sort: selectors.folioSort(state, id)}));
export const isFolioLocked = now(selectors.isFolioLocked);
export const getFolioCount = now(selectors.folioCount);
export const folioId2name = now(selectors.folioName);
export const folioId2Index = now(selectors.folioIndex);
/**
 * A function handed over directly like this one must take the whole state first; its other
 * parameters become the caller's, in the same order.
 */
export const currencyConverter = now(figures.currencyConverter);
export const calcAllFolioCoins = now(figures.calcAllFolioCoins);
export const calcMultipleFolios = now(figures.calcMultipleFolios);
export const calcFolioLegends = now(figures.calcFolioLegends);

export const getOrderedNewsTabs = now(newsTabs);
export const getRubricSvgIcon = now(selectors.rubricIcon);
export const rubricIds2Name = now(selectors.rubricNames);
export const getArticleReactions = now(selectors.articleReactions);
export const getAppCommentReactions = now(selectors.commentReactions);
export const getCommentReactionURL = now(selectors.commentReactionIcon);
export const getAds = now(selectors.ads);
export const getPolls = now(selectors.polls);
export const getBannerPoll = now(selectors.bannerPoll);
export const getNewsPostAds = now(placement.getNewsPostAds);
export const makeAdsHtml = now(placement.makeAdsHtml);
export const injectAdsAndPolls = now(placement.injectAdsAndPolls);
export const injectAdsToMemes = now(placement.injectAdsToMemes);

export const isTooltipSeen = now(selectors.isTooltipSeen);
/**
 * Extra arguments are passed on too. In names.filter(tooltipDisplayConditions) the selector gets
 * the index and the array after the name, so an optional second parameter added to suitsTooltip
 * would be filled with the index there.
 */
export const tooltipDisplayConditions = now(selectors.suitsTooltip);
