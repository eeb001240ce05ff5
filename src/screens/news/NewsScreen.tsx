/*
 * Puts the news tab together: a header that follows the open rubric, the rubrics with their pages,
 * and two dialogs that decide for themselves when to appear. The tabs are worked out once here and
 * handed down, so header, strip and pager agree on their order. The open rubric is known by its
 * key in the store, which the header reads as well.
 */
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {useApp} from '#/components/useApp';
import {FEED} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {AnnouncementPopup} from './AnnouncementPopup';
import {NewsView} from './NewsView';
import {RatePrompt} from './RatePrompt';
import {useNewsTabs} from './useNewsTabs';
import {useViewTimes} from './useViewTimes';

/** The news: the user's rubrics side by side. */
export function NewsScreen({navigation}: ScreenProps<'News'>) {
  const {getColor, lang, open} = useApp();
  const tabs = useNewsTabs();
  // A key, not an index. If no tab has it, or its title is empty, the header falls back to the
  // general title.
  const active = useAppSelector(({app}) => app.news_tab_key);
  // Reduced to a yes or no within the selector, so picking a second or third source doesn't draw
  // the whole screen again.
  const hasPickedSources = useAppSelector(({app}) => app.sources_picked.length > 0);
  // Needs both the switch in the store and one of two languages.
  const hasMemes = useAppSelector(
    state => selectors.memesEnabled(state) && ['RU', 'EN'].includes(state.lang.locale),
  );
  useViewTimes(tabs, active);

  // Somebody who isn't signed in gets the login dialog in place of the settings.
  const goToNewsSettings = () => {
    if (utils.loggedIn()) navigation.navigate('NewsSettingsScreen');
    else open({type: 'login_benefit', key: 'news'});
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header
        isRoot
        dynamicHeader
        headerCentered={false}
        style={{paddingStart: 16}}
        text={tabs.find(({key}) => key === active)?.title || lang('news.title')}
        onSearch={() => navigation.navigate('NewsSearchScreen')}
        onSource={active === FEED ? () => navigation.navigate('CustomizeFeedScreen') : undefined}
        hasPickedSources={hasPickedSources}
        onSmiley={hasMemes ? () => navigation.navigate('MemeScreen') : undefined}
      />
      <NewsView routes={tabs} goToNewsSettings={goToNewsSettings} />
      <AnnouncementPopup />
      <RatePrompt />
    </ScreenWrapper>
  );
}
