// The members of the namespace `utils`, a line for each file. They import each other directly, never this list.
// A name that two files export does not compile here; only one of `storeNow` would give way silently.

export {metricaReportError} from '#/platform/analytics/metricaReportError';
export * from './storeNow';
export {generateUID} from '#/platform/running/generateUID';
export {asyncDelay, limitedTimeExec} from '#/platform/running/timing';
export {getVersion, isDebug} from '#/platform/device/build';
export {getPlatform, getStatusBarHeight} from '#/platform/device/device';
export {actualizeTokens, renewOwnRecord} from '#/client/freshTokens';
export {findSecret, readSecret, writeSecret} from '#/client/secrets';
export {logoutUser, retrieveAuthTokens, saveAuthTokens, userTokenExpired} from '#/client/tokens';
export {isRTL} from '#/platform/drawing/layoutDirection';
export {notificationsAllowed as notifsAllowedSystem} from '#/platform/exchange/notifications';
export {abbreviateNumber, getNumberPostfix} from './numbers/abbreviateNumber';
export {getAnimation, makeAnimatedComponent} from './screen/animation';
export {normalizeCommentItem} from './posts/comments';
export {
  convertCurrency,
  definePrecision,
  figureField,
  getCoinNotifValues,
  getColorByValue,
  isFiatCurrency,
  jsDivision,
} from './numbers/currencies';
export {
  currentSeconds,
  getOffsetTimestamp,
  longDate,
  longDay,
  setDateLocale,
  stamp2time,
  time2String,
  timeFrom,
  timeOfDay,
} from './texts/dates';
export {showLanguage, changeLanguage, followLanguage} from './texts/changeLanguage';
export {getApiDictionary, getSetDictionary} from './texts/dictionary';
export {invertIndexRTL, invertScrollview, oppositeRTLIndex} from './screen/direction';
export {getFarmingReadinessPercentage} from './game/farming';
export {
  formatNumber,
  getNumberFormatting,
  removeSciNot,
  removeTrailingZeroes,
  type NumberFormat,
} from './numbers/formatNumber';
export {isArticle, isMeme} from './news/placement';
export {informUser, type UserMessage} from './texts/informUser';
export type {LanguageOption} from '#/store/selectors/languages';
export {
  calc16to9dimensions,
  getBottomInset,
  getDefaultScreenTopPadding,
  getDeprecatedStatusBarHeight,
  getFinalFontSize,
  getFontScale,
  getFontSizeTranslation,
  getKeyboardVOffset,
  getNavBarBottomInset,
  getNewsListStyles,
  getScreenWidth,
  getTrueScreenHeight,
} from './screen/layout';
export {farmingDeeplinking, getHostnameFromRegex} from './app/links';
export {
  addOrUpdate,
  addOrUpdateObj,
  getActiveKey,
  mergeAndSum,
  mergeAndSumDeep,
  uniqueById,
} from './numbers/lists';
export {showLocalNotif, showLocalTestNotif, type PushPayload} from './app/localNotifications';
export {getB64Image} from './news/pictures';
export {maskSecrets} from './account/mask';
export {oncePer} from '#/platform/running/oncePer';
export {toPlainDecimal} from './numbers/plainDecimal';
export {thousandsFormatter} from './numbers/separators';
export {restartApp} from './app/restart';
export {timeStarted} from './app/timeStarted';
export {redirectWithTimeout} from './app/schedules';
export {getStoreURL} from './app/server';
export {statusbarDark} from './screen/statusBar';
export {capitalize, deCapitalize, directionOf, emailValid, escapeHtml, isArabicText} from './texts/text';
export {translate} from './texts/translate';
export {checkVersion, setAppVersion} from './app/versions';
export {generateIframe, isYTLink, playerLink} from './news/videoLinks';
export {canEditComment, socialsUnequal, strongPassword} from './account/account';
export {
  analyticsLogger,
  eventReporter,
  getAdvertisingInfo,
  onNewsPreviewStateChange,
  type AnalyticsEvent,
} from './analytics/analytics';
export {amountWord} from './analytics/amountWord';
export {appScreen2Analytics} from './analytics/analyticsNames';
export {
  claimDrafts,
  deleteDraft,
  deleteServerDraft,
  getSelvarLocalDrafts,
  getSetDraft,
  massCacheServerDrafts,
  onDraftsChange,
  tellApart,
  watchDraft,
  type DraftListEntry,
} from './posts/drafts';
export {
  cacheChart,
  cacheCleanup,
  cachedNewsExists,
  cacheExchanges,
  cacheNews,
  cacheOfflineNews,
  deleteCachedNews,
  dropFullSelvarPost,
  getCachedChart,
  getCachedExchanges,
  getCachedNews,
  getOfflineCachePath,
  getOfflineNewsIds,
  getSetFullSelvarPost,
  getSetPolicyPages,
  keepCachedNews,
  offlineFiles,
} from './files/fileCache';
export {folioList2Id, getSortPeriodString, setActiveMainFolio} from './portfolio/folio';
export {
  deleteOfflineNews,
  deleteOldNews,
  downloadOfflineNews,
  getOfflineNewsByRubric,
  listedNews,
} from './files/offlineArticles';
export {appendLogsInfo, cleanupLogs, deleteLogs, getDeviceInfo, getLogsData, logger} from './files/logFile';
export {injectHeaderIcon, reactionsPicker, setCachedReactions, newsTabs} from './news/newsTabs';
export {
  apiPost2appPost,
  apiPostData2appPostData,
  applyPostRules,
  appPost2apiPost,
  appPostParams2ServerParams,
  canEditPost,
  isOut,
  object2array,
  onSelvarDisabledAccess,
  serverDateToTimestamp,
  serverPostParams2appParams,
  nobody,
} from './posts/postModel';
export {hasPicked, saysSame, withServerCopy, wordsIn} from './posts/serverCopy';
export {amountText, balanceText, balanceWithCents, mirroredMoney, money, totalText} from './numbers/money';
export {safeExec} from './app/safeExec';
export {
  cacheEmail,
  oauthDeeplinking,
  oauthLogin,
  retrieveRecoveryToken,
  saveRecoveryToken,
} from './account/signIn';
export {TimeTracker} from './analytics/timeTracker';
export {cacheLayoutDimensions} from './screen/tooltips';
export {shownX} from './screen/shownX';
export {setUserProps, themeName, watchForUserPropChanges} from './analytics/userProps';
