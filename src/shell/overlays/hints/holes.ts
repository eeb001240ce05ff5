import type {TooltipConfig} from '#/constants/tooltips';
import type {TooltipRect} from '#/store/slices/tooltips';

/** A part of the screen, counted from its left upper corner. */
export type Box = {x: number; y: number; width: number; height: number};
export type Hole = Box & {borderRadius: number};

/** The hole reaches so far beyond its target on every side. */
const MARGIN = 10;
const SMALL = 30;

/** The hole through which a hint's target is seen. */
export function holeOf(target: TooltipRect, {customDimensions}: TooltipConfig, isRTL: boolean): Hole {
  const {
    addWidth = 0,
    addHeight = 0,
    xCorrection = 0,
    yCorrection = 0,
    borderRadius,
  } = customDimensions ?? {};
  const width = target.width + addWidth;
  // A target that grows moves towards the end, too; its corrections bring it back.
  const x = target.pageX + Math.abs(addWidth / 2) + (isRTL ? -xCorrection : xCorrection);
  const y = target.pageY + Math.abs(addHeight / 2) + yCorrection;
  return {
    x: x - MARGIN,
    y: y - MARGIN,
    width: width + 2 * MARGIN,
    height: target.height + addHeight + 2 * MARGIN,
    borderRadius: borderRadius || (width < SMALL ? 12 : 16),
  };
}
