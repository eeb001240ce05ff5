/*
 * Keeps the measured rectangles of tooltip targets by tooltip name. A report stores a rectangle
 * under its tooltip and under the twin that AppConstants may list for it; a reset removes one name
 * and leaves the twin's entry.
 */
import {AppConstants} from '#/constants/AppConstants';
import {action, reducer} from '../core/slice';

/** Where a tooltip's target lies: inside its parent, and on the screen. */
export type TooltipRect = {
  x: number;
  y: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
};

export const reportDimensionAction = action('REPORT_DIMENSION', 'dimension_data')<{
  tooltip: string;
  dimensions: TooltipRect;
}>();
export const resetDimensionAction = action('RESET_DIMENSION', 'reset_dimension_tooltip')<string>();

const initialState = {tooltips_dimensions: {} as Partial<Record<string, TooltipRect>>};

/**
 * Undefined for a tooltip that isn't listed.
 */
const twinOf = (tooltip: string) => AppConstants.appTooltips[tooltip]?.double;

export const TooltipsReducer = reducer(initialState, {
  REPORT_DIMENSION: (state, {dimension_data}: ReturnType<typeof reportDimensionAction>) => {
    const {tooltip, dimensions} = dimension_data;
    const twin = twinOf(tooltip);
    // Without a twin the last spread adds nothing; with one, both names share the same rectangle
    // object.
    return {
      tooltips_dimensions: {
        ...state.tooltips_dimensions,
        [tooltip]: dimensions,
        ...(twin && {[twin]: dimensions}),
      },
    };
  },
  RESET_DIMENSION: (state, {reset_dimension_tooltip}: ReturnType<typeof resetDimensionAction>) => {
    // Copies all entries but the named one, so the previous state isn't changed.
    const {[reset_dimension_tooltip]: _, ...tooltips_dimensions} = state.tooltips_dimensions;
    return {tooltips_dimensions};
  },
});
