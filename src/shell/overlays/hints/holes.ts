import type {TooltipConfig} from '#/constants/tooltips';
import type {TooltipRect} from '#/store/slices/tooltips';

/** A part of the screen, counted from its left upper corner. */
export type Box = {x: number; y: number; width: number; height: number};
export type Hole = Box & {borderRadius: number};

/** The hole reaches so far beyond its target on every side. */
const MARGIN = 10;
const SMALL = 30;
/** Of the screen, for targets that reach beyond it. */
const EDGE = 4;

/** The hole through which a hint's target is seen. */
export function holeOf(
  target: TooltipRect,
  {customDimensions}: TooltipConfig,
  screen: {width: number; isRTL: boolean},
): Hole {
  const {
    addWidth = 0,
    addHeight = 0,
    xCorrection = 0,
    yCorrection = 0,
    borderRadius,
  } = customDimensions ?? {};
  const width = target.width + addWidth;
  // A target that grows moves towards the end, too; its corrections bring it back.
  const x = target.pageX + Math.abs(addWidth / 2) + (screen.isRTL ? -xCorrection : xCorrection);
  const y = target.pageY + Math.abs(addHeight / 2) + yCorrection;
  const left = Math.max(EDGE, x - MARGIN);
  const right = Math.min(screen.width - EDGE, x + width + MARGIN);
  return {
    x: left,
    y: y - MARGIN,
    width: right - left,
    height: target.height + addHeight + 2 * MARGIN,
    borderRadius: borderRadius || (width < SMALL ? 12 : 16),
  };
}
