/*
 * Checks that a reported rectangle is stored under its tooltip's name and, where AppConstants
 * lists a twin, under that name too, while a reset removes a single name.
 */
import {reportDimensionAction, resetDimensionAction, TooltipsReducer} from './tooltips';

const dimensions = {x: 0, y: 0, width: 10, height: 20, pageX: 5, pageY: 6};

test('a measured target also serves the twin of its tooltip, which outlasts a reset', () => {
  const tooltip = 'FolioCoinActionsTooltip';
  const reported = TooltipsReducer(undefined, reportDimensionAction({tooltip, dimensions}));
  expect(reported.tooltips_dimensions).toEqual({[tooltip]: dimensions, FolioCoinDragTooltip: dimensions});
  // Only the named key goes; the entry of `FolioCoinDragTooltip` has to be reset by its own name.
  expect(TooltipsReducer(reported, resetDimensionAction(tooltip)).tooltips_dimensions).toEqual({
    FolioCoinDragTooltip: dimensions,
  });
});

test('a tooltip without a twin is stored alone', () => {
  const reported = TooltipsReducer(undefined, reportDimensionAction({tooltip: 'unlisted', dimensions}));
  expect(reported.tooltips_dimensions).toEqual({unlisted: dimensions});
});
