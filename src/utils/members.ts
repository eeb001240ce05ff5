// The members of the namespace `utils`, a line for each file. They import each other directly, never this list.
// A name that two files export does not compile here.

export {generateUID} from '#/platform/generateUID';
export {getVersion, isDebug} from '#/platform/build';
export {getPlatform, getStatusBarHeight} from '#/platform/device';
export {isRTL} from '#/platform/layoutDirection';
export {notificationsAllowed as notifsAllowedSystem} from '#/platform/notifications';
export {restartApp} from '#/platform/restart';
export {abbreviateNumber, getNumberPostfix} from './abbreviateNumber';
export {getAnimation, makeAnimatedComponent} from './animation';
export {normalizeCommentItem} from './comments';
export {
  getCurrencies,
  convertCurrency,
  definePrecision,
  getCoinNotifValues,
  getColorByValue,
  getCurrencySign,
  getRates,
  isFiatCurrency,
  jsDivision,
} from './currencies';
export {currentSeconds, getOffsetTimestamp, setDateLocale, stamp2time, time2String, timeFrom} from './dates';
export {getApiDictionary, getSetDictionary} from './dictionary';
export {invertIndexRTL, invertScrollview, oppositeRTLIndex} from './direction';
export {getFarmingReadinessPercentage} from './farming';
export {
  farmingEnabled,
  isAppForeground,
  isDarkModeEnabled,
  memesEnabled,
  newsCtlgIconsEnabled,
  selvarEnabled,
  shouldDisplayFarmingReferralInput,
  shouldDisplayPromocodeInput,
  userServicesEnabled,
} from './features';
export {
  formatNumber,
  getNumberFormatting,
  removeSciNot,
  removeTrailingZeroes,
  thousandsFormatter,
  type NumberFormat,
} from './formatNumber';
export {informUser, type UserMessage} from './informUser';
export {getLang, getSupportedLangs, langCode2Name, type LanguageOption} from './languages';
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
} from './layout';
export {farmingDeeplinking, getHostnameFromRegex} from './links';
export {addOrUpdate, addOrUpdateObj, getActiveKey, mergeAndSum, mergeAndSumDeep, uniqueById} from './lists';
export {showLocalNotif, showLocalTestNotif, type PushPayload} from './localNotifications';
export {getB64Image} from './pictures';
export {maskSecrets} from './mask';
export {oncePer} from './oncePer';
export {toPlainDecimal} from './plainDecimal';
export {getAppCommentReactions, getArticleReactions, getCommentReactionURL} from './reactions';
export {checkRedirect, redirectWithTimeout, shouldAskToRate} from './schedules';
export {getApiDebugSettings, getApiUrl, getStoreURL} from './server';
export {statusbarDark} from './statusBar';
export {capitalize, deCapitalize, emailValid, escapeHtml, isArabicText} from './text';
export {asyncDelay, limitedTimeExec} from './timing';
export {translate} from './translate';
export {checkVersion, setAppVersion} from './versions';
export {generateIframe, isYTLink} from './videoLinks';
export {
  canEditComment,
  filterViableSpecs,
  getDefaultAvatar,
  getReadableSpecs,
  getUserAvatar,
  getUserCommentReactions,
  getUserId,
  getUserNewsReactions,
  getUserParams,
  isModerator,
  isUserBlockedById,
  loggedIn,
  socialsUnequal,
  strongPassword,
  userBanned,
} from './account';
export {
  analyticsLogger,
  eventReporter,
  getAdvertisingInfo,
  metricaReportError,
  onNewsPreviewStateChange,
  type AnalyticsEvent,
} from './analytics';
export {
  appScreen2Analytics,
  getAnalyticsDeviceToken,
  getVariant,
  isDebugLoggingEnabled,
  isMigrated,
} from './analyticsNames';
export {deleteDraft, getSelvarLocalDrafts, getSetDraft, massCacheServerDrafts} from './drafts';
export {
  cacheChart,
  cacheCleanup,
  cachedNewsExists,
  cacheExchanges,
  cacheNews,
  cacheOfflineNews,
  deleteCachedNews,
  getCachedChart,
  getCachedExchanges,
  getCachedNews,
  getOfflineCachePath,
  getOfflineNewsIds,
  getSetFullSelvarPost,
  getSetPolicyPages,
} from './fileCache';
export {
  calcAllFolioCoins,
  calcFolioLegends,
  calcMultipleFolios,
  currencyConverter,
  folioId2Index,
  folioId2name,
  folioList2Id,
  getActiveFolioCoins,
  getActiveFolioSort,
  getFolioCount,
  getMainFolioId,
  getSortByFolio,
  getSortPeriodString,
  setActiveMainFolio,
} from './folio';
export {appendLogsInfo, cleanupLogs, deleteLogs, getDeviceInfo, getLogsData, logger} from './logFile';
export {
  getOrderedNewsTabs,
  getRubricSvgIcon,
  injectHeaderIcon,
  isNewsPreviewEnabled,
  reactionsPicker,
  rubricIds2Name,
  setCachedReactions,
} from './newsTabs';
export {
  getAds,
  getBannerPoll,
  getNewsPostAds,
  getPolls,
  injectAdsAndPolls,
  injectAdsToMemes,
  makeAdsHtml,
} from './placement';
export {
  getSelvarCommentUserReactions,
  getSelvarPostUserReactions,
  updateCommentCache,
  updateCommentReactionsCache,
  updateCommentsCount,
  updatePostCache,
  updatePostReactionsCache,
  updateSearchCache,
  updateSelvarReactions,
} from './postCaches';
export {
  apiPost2appPost,
  apiPostData2appPostData,
  applyPostRules,
  appPost2apiPost,
  appPostParams2ServerParams,
  object2array,
  onSelvarDisabledAccess,
  serverDateToTimestamp,
  serverPostParams2appParams,
} from './postModel';
export {safeExec} from './safeExec';
export {exportSettings, importSettings, scheduleSync} from './settingsSync';
export {cacheEmail, oauthDeeplinking, oauthLogin, retrieveRecoveryToken, saveRecoveryToken} from './signIn';
export {TimeTracker} from './timeTracker';
export {actualizeTokens, logoutUser, retrieveAuthTokens, saveAuthTokens, userTokenExpired} from './tokens';
export {cacheLayoutDimensions, isTooltipSeen, tooltipDisplayConditions} from './tooltips';
export {setUserProps, watchForUserPropChanges} from './userProps';
