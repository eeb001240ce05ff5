/*
 * Describes each tooltip by its tab, its arrow and the corrections to its measured target. Most of
 * the table is fixed when the module loads, including the choice by platform, but one horizontal
 * correction is worked out at each read.
 */
import type {IconName} from '#/icons/names';
import {getPlatform} from '#/platform/device/device';
import {isRTL} from '#/platform/drawing/layoutDirection';
import type {TabRoute} from '#/types/navigation';

export type TooltipConfig = Readonly<{
  /** The tab route on which it shows. */
  screen: TabRoute;
  /** Corrections of the hole around the measured target. */
  customDimensions?: Readonly<{
    /**
     * Required together with `addHeight` once there are corrections, so a tooltip that needs one
     * of them writes 0 for the other. Negative values are allowed.
     */
    addWidth: number;
    addHeight: number;
    /**
     * May be missing, which a reader has to handle as well as an explicit 0.
     */
    xCorrection?: number;
    yCorrection?: number;
    borderRadius?: number;
  }>;
  /**
   * `Extract` ties the two names to `IconName`: if an arrow is renamed there, this table stops
   * compiling.
   */
  arrow: Readonly<{icon: Extract<IconName, 'tooltip_arrow1' | 'tooltip_arrow2'>}>;
  /** A twin that gets the same measurement. */
  double?: TooltipName;
}>;

/**
 * A name added here needs an entry in `appTooltips`, or the build fails.
 */
export type TooltipName =
  | 'MCAlertsTooltip'
  | 'MCFilterTooltip'
  | 'NewsSrcTooltip'
  | 'NewsSliderTooltip'
  | 'NewsReactionTooltip'
  | 'CoinActionsTooltip'
  | 'FolioCreateTooltip'
  | 'FolioAddCoinTooltip'
  | 'FolioCoinActionsTooltip'
  | 'FolioCoinDragTooltip'
  | 'LangChangeTooltip'
  | 'LayoutSettingsTooltip';

/**
 * Without `as const` the icon would widen to `string` and no longer fit `TooltipConfig`.
 */
const arrow1 = {icon: 'tooltip_arrow1'} as const;
const arrow2 = {icon: 'tooltip_arrow2'} as const;

/**
 * A listed name yields a config, while an arbitrary string yields a config or `undefined`, so
 * callers with unchecked names must test the result.
 */
const appTooltips: Readonly<
  Record<TooltipName, TooltipConfig> & {[name: string]: TooltipConfig | undefined}
> = {
  MCAlertsTooltip: {
    screen: 'Market',
    customDimensions: {addWidth: -2, addHeight: 0, xCorrection: 0, borderRadius: 16},
    arrow: arrow2,
  },
  MCFilterTooltip: {screen: 'Market', customDimensions: {addWidth: -6, addHeight: -6}, arrow: arrow2},
  NewsSrcTooltip: {
    screen: 'News',
    customDimensions: {addWidth: -10, addHeight: -30, borderRadius: 16},
    arrow: arrow1,
  },
  NewsSliderTooltip: {
    screen: 'News',
    customDimensions: {addWidth: -38, addHeight: -30, yCorrection: -10},
    arrow: arrow2,
  },
  NewsReactionTooltip: {
    screen: 'News',
    customDimensions: {
      addWidth: -10,
      addHeight: -10,
      xCorrection: 5,
      yCorrection: getPlatform() === 'ios' ? 0 : 1,
      borderRadius: 18,
    },
    arrow: arrow2,
  },
  CoinActionsTooltip: {
    screen: 'Market',
    customDimensions: {addWidth: -8, addHeight: -8, borderRadius: 16},
    arrow: arrow1,
  },
  FolioCreateTooltip: {
    screen: 'Portfolio',
    customDimensions: {addWidth: 0, addHeight: -24, yCorrection: 12},
    arrow: arrow1,
  },
  FolioAddCoinTooltip: {
    screen: 'Portfolio',
    customDimensions: {addWidth: -10, addHeight: -30, borderRadius: 16},
    arrow: arrow2,
  },
  FolioCoinActionsTooltip: {
    screen: 'Portfolio',
    customDimensions: {addWidth: -5, addHeight: -5, yCorrection: 0},
    arrow: arrow2,
    double: 'FolioCoinDragTooltip',
  },
  FolioCoinDragTooltip: {screen: 'Portfolio', arrow: arrow2},
  LangChangeTooltip: {
    screen: 'Settings',
    customDimensions: {addWidth: 0, addHeight: 9, yCorrection: -9},
    arrow: arrow2,
  },
  LayoutSettingsTooltip: {
    screen: 'Settings',
    customDimensions: {
      addWidth: 40,
      addHeight: 7,
      // Read at each use: in the browser the layout turns round without a restart.
      get xCorrection() {
        // Copying `customDimensions` with a spread would run this getter once and freeze its
        // result, so pass the object on as it is.
        return isRTL() ? 20 : -58;
      },
      yCorrection: -7,
      borderRadius: 16,
    },
    arrow: arrow2,
  },
};

export const tooltips = {appTooltips};
