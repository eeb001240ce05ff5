import {AppConstants} from '#/constants/AppConstants';
import {FEED, LATEST_TAB} from '#/constants/newsLists';
import type {TooltipName} from '#/constants/tooltips';
import type {RootState} from '../store';

export const isTooltipSeen = ({app}: RootState, name: string) => (app.seen_tooltips ?? []).includes(name);

/** Whether what the user has on the screen suits a first-run tooltip. */
export function suitsTooltip({app}: RootState, name: string): boolean {
  const {news_tab_key = -1, folio_all = []} = app;
  const coins = Object.keys(folio_all[0]?.folio_coins ?? {}).length;
  switch (name) {
    case 'NewsSliderTooltip':
    case 'NewsReactionTooltip':
    case 'NewsSettingsTooltip':
      return news_tab_key === LATEST_TAB;
    case 'NewsSrcTooltip':
      return news_tab_key === FEED;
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

const {appTooltips} = AppConstants;
const allHints = Object.keys(appTooltips) as TooltipName[];

/** The first-run hints that the open screen has to give. As long as one of them is new, it gives them all. */
export function dueHints(state: RootState): TooltipName[] {
  const {nav, tooltips} = state;
  const hints = allHints.filter(
    name => appTooltips[name].screen === nav.current && suitsTooltip(state, name),
  );
  const areMeasured = hints.every(name => tooltips.tooltips_dimensions[name]);
  return areMeasured && hints.some(name => !isTooltipSeen(state, name)) ? hints : [];
}
