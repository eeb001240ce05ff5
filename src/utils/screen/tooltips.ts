import type {View} from 'react-native';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {windowSize} from '#/platform/device/device';
import {reportDimensionAction} from '#/store/slices/tooltips';
import {store} from '#/store/store';

const LATEST_TAB = -5000;
const PERSONAL_TAB = -1000;

/** Whether what the user has on the screen suits a first-run tooltip. */
export function tooltipDisplayConditions(name: string): boolean {
  const {news_tab_key = -1, folio_all = []} = store.getState().app;
  const coins = Object.keys(folio_all[0]?.folio_coins ?? {}).length;
  switch (name) {
    case 'NewsSliderTooltip':
    case 'NewsReactionTooltip':
    case 'NewsSettingsTooltip':
      return news_tab_key === LATEST_TAB;
    case 'NewsSrcTooltip':
      return news_tab_key === PERSONAL_TAB;
    case 'FolioCreateTooltip':
      return folio_all.length === 0;
    case 'FolioSortTooltip':
    case 'FolioAddCoinTooltip':
      return folio_all.length > 0;
    case 'FolioCoinDragTooltip':
    case 'FolioCoinActionsTooltip':
      return folio_all.length === 1 && coins >= 1 && coins <= 5;
    default:
      return true;
  }
}

/** Measures what a tooltip points at, once it stands still; something off the screen is not reported. */
export function cacheLayoutDimensions(view: View | null | undefined, tooltip: string) {
  if (!view) return;
  afterTransition(() =>
    view.measure((x, y, width, height, pageX, pageY) => {
      const isComplete = [x, y, width, height, pageX, pageY].every(Number.isFinite);
      if (!isComplete || pageY < 0 || pageY > windowSize().height) return;
      const dimensions = {x, y, width, height, pageX: Math.max(0, pageX), pageY};
      store.dispatch(reportDimensionAction({tooltip, dimensions}));
    }),
  );
}

export const isTooltipSeen = (name: string) => (store.getState().app.seen_tooltips ?? []).includes(name);
