import {
  folioRefs,
  marketCapRef,
  newsRefs,
  selvarRefs,
  settingsRef,
  type Scroller,
} from '#/components/tabLists';
import {shownPostTab} from '#/components/posts/postTabs';
import {LATEST} from '#/constants/newsLists';
import {store, type RootState} from '#/store/store';
import type {TabRoute} from '#/types/navigation';
import {utils} from '#/utils';

/** Long lists jump near their top first: gliding over hundreds of cards would draw them all. */
function jumpToTop(list?: Scroller | null) {
  list?.scrollToOffset({offset: 100, animated: false});
  setTimeout(() => list?.scrollToOffset({offset: 0, animated: true}), 100);
}
const glideToTop = (list?: Scroller | null) => list?.scrollToOffset({offset: 0, animated: true});

const scroll: Record<TabRoute, (app: RootState['app']) => unknown> = {
  News: ({news_tab_key}) => jumpToTop(newsRefs[news_tab_key ?? LATEST]),
  Market: () => glideToTop(marketCapRef.current),
  Portfolio: ({folio_active_id: id}) => id !== null && glideToTop(folioRefs[utils.folioId2Index(id)]),
  Selvar: app => jumpToTop(selvarRefs[shownPostTab(app)]),
  // The tip about the language points into the settings, which must stay where they are meanwhile.
  Settings: () => {
    if (utils.isTooltipSeen('LangChangeTooltip'))
      settingsRef.current?.scrollToOffset({offset: 0, animated: false});
  },
};

/** A tap on the icon of the open tab. */
export const scrollTabToTop = (tab: TabRoute) => scroll[tab](store.getState().app);
