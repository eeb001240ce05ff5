// The members of the namespace `utils`: one line for each file. They import each other directly, never this list.
// A name that two files export does not compile here.

export {abbreviateNumber, getNumberPostfix} from './abbreviateNumber';
export {isDebug} from '#/platform/build';
export {getPlatform} from '#/platform/device';
export {isRTL} from '#/platform/layoutDirection';
export {generateUID} from '#/model/generateUID';
export {getOffsetTimestamp, setDateLocale, stamp2time, time2String, timeFrom} from './dates';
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
