/*
 * Carries a target's box from the native view into the store under the tooltip's name. Nothing is
 * returned: the box comes through callbacks, so whoever needs it reads the store.
 */
import type {View} from 'react-native';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {windowSize} from '#/platform/device/device';
import {reportDimensionAction} from '#/store/slices/tooltips';
import {store} from '#/store/store';
import {shownX} from './shownX';

/** Measures what a tooltip points at, once it stands still; something off the screen is not reported. */
export function cacheLayoutDimensions(view: View | null | undefined, tooltip: string) {
  if (!view) return;
  afterTransition(() =>
    view.measure((x, y, width, height, pageX, pageY) => {
      const screen = windowSize();
      const isComplete = [x, y, width, height, pageX, pageY].every(Number.isFinite);
      // NaN passes both comparisons with pageY unnoticed, so completeness needs its own check.
      if (!isComplete || pageY < 0 || pageY > screen.height) return;
      const left = Math.max(0, shownX({pageX, width}, screen.width));
      const dimensions = {x, y, width, height, pageX: left, pageY};
      store.dispatch(reportDimensionAction({tooltip, dimensions}));
    }),
  );
}
