import isEqual from 'fast-deep-equal';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {RootState} from '#/store/store';
import type {NewsTab} from '#/types/news';
import {utils} from '#/utils';

let made: {from: unknown[]; tabs: NewsTab[]} = {from: [], tabs: []};

/** The rubrics' icons are unpacked for it, so it is made anew only when something that it depends on has changed. */
function orderedTabs(state: RootState) {
  const {app, lang, user} = state;
  const from = [app.init_response_data, app.news_params, lang, user.auth_payload];
  if (from.some((part, index) => part !== made.from[index])) {
    const tabs = utils.newsTabs(state);
    made = {from, tabs: isEqual(tabs, made.tabs) ? made.tabs : tabs};
  }
  return made.tabs;
}

/** The news tabs in the user's order; the same list while none of them has changed. */
export const useNewsTabs = () => useAppSelector(orderedTabs);
