// The members of the namespace `utils`, a line for each file. They import each other directly, never this list.
// A name that two files export does not compile here.

export {generateUID} from '#/model/generateUID';
export {getVersion, isDebug} from '#/platform/build';
export {getPlatform} from '#/platform/device';
export {isRTL} from '#/platform/layoutDirection';
export {restartApp} from '#/platform/restart';
export {abbreviateNumber, getNumberPostfix} from './abbreviateNumber';
export {getAnimation, makeAnimatedComponent} from './animation';
export {normalizeCommentItem} from './comments';
export {
  definePrecision,
  getCoinNotifValues,
  getColorByValue,
  getCurrencySign,
  isFiatCurrency,
  jsDivision,
} from './currencies';
export {currentSeconds, getOffsetTimestamp, setDateLocale, stamp2time, time2String, timeFrom} from './dates';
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
export {getApiDictionary, getLang, getSupportedLangs, langCode2Name, type LanguageOption} from './languages';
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
export {showLocalNotif, showLocalTestNotif} from './localNotifications';
export {getB64Image} from './pictures';
export {toPlainDecimal} from './plainDecimal';
export {getAppCommentReactions, getArticleReactions, getCommentReactionURL} from './reactions';
export {checkRedirect, redirectWithTimeout, shouldAskToRate} from './schedules';
export {getApiDebugSettings, getApiUrl, getStoreURL} from './server';
export {statusbarDark} from './statusBar';
export {capitalize, deCapitalize, emailValid, escapeHtml, isArabicText} from './text';
export {asyncDelay, limitedTimeExec} from './timing';
export {translate, type TextKey} from './translate';
export {checkVersion, setAppVersion} from './versions';
export {generateIframe, isYTLink} from './videoLinks';
