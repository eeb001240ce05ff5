/*
 * Gathers shared measurements and styles. The values that come from calls, such as the height of
 * the navigation bar, are computed once when the module loads, so later changes on the device do
 * not reach them.
 */
import {getNavigationBarHeight} from '#/platform/device/device';
import {font, hex2rgba} from '#/theme/theme';

/**
 * Both platform entries of `headerTextStyle` point to this one object, so an edit changes both.
 */
const headerText = {fontSize: 20, fontFamily: font(600)};

/** Sizes and styles that many screens share. */
export const sizes = {
  headerHeight: 56,
  tabBarHeight: 64,
  lineChartContainerHeight: 219,
  navigationBarHeightAndroid: getNavigationBarHeight(),
  minFontMultiplier: 0.9,
  maxFontMultiplier: 1.4,
  shadow: {
    elevation: 5,
    shadowRadius: 5,
    shadowOpacity: 0.15,
    shadowColor: '#2F3C42',
    shadowOffset: {width: 0, height: 3},
  },
  headerTextStyle: {ios: headerText, android: headerText},
  farmingTextShadow: {
    textShadowRadius: 0.5,
    textShadowColor: hex2rgba('#000', 20),
    textShadowOffset: {width: 0, height: 3},
  },
  /** The slices of the portfolio's donut take these in turn. */
  colorArray: [
    '#FF6633',
    '#FFE600',
    '#00B3E6',
    '#E6B333',
    '#3366E6',
    '#80B300',
    '#FF99E6',
    '#E6331A',
    '#33FFCC',
    '#991AFF',
  ],
  vibroOptions: {enableVibrateFallback: true, ignoreAndroidSystemSettings: true},
} as const;
