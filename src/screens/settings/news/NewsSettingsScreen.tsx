/*
 * Shows the news settings and passes each change on to the functions of changeNewsSettings, which
 * write to the store; the new values come back through the selectors and redraw the page. The tab
 * part joins three views of the same data: a header that hides or shows all, a preview strip, and
 * a list that can be dragged and toggled. Settings are fetched after the opening transition, while
 * the news themselves are requested on leaving, if their languages differ by then.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {outOfReach} from '#/components/paging/outOfReach';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {DraggableRubrics} from '#/components/rows/DraggableRubrics';
import {SwitchRow} from '#/components/rows/SwitchRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {newsAllRequestAction} from '#/store/slices/news';
import {notifsNewsSettingsRequestAction} from '#/store/slices/notifications';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {chooseHiddenTabs, chooseLanguages, orderTabs, togglePictures} from './changeNewsSettings';
import {LanguageRows} from './LanguageRows';
import {toggled} from './newsSettings';

/** How the news look, in which languages they come, and which tabs they have. */
export function NewsSettingsScreen({route, navigation}: ScreenProps<'NewsSettingsScreen'>) {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const {no_pictures, excluded_tabs} = useAppSelector(({app}) => app.news_params);
  // The hidden tabs are asked for too, since the list below must offer them for showing again. The
  // first entry is split off because it can be neither hidden nor moved here. isEqual compares by
  // content, so a new array with equal tabs causes no redraw.
  const [bookmarks, ...tabs] = useAppSelector(state => utils.newsTabs(state, {useExclude: false}), isEqual);
  // Taken at the first draw and kept for the visit, so the preview doesn't change between icons
  // and titles meanwhile.
  const [withIcons] = useState(utils.newsCtlgIconsEnabled);
  // While a tab is dragged the page stops scrolling, or both would follow the same finger.
  const [isDragging, setDragging] = useState(false);
  const page = useAnimatedRef<ScrollView>();
  useScreenView({Name: 'Settings News', From: route.params?.from ?? ''});

  // What afterTransition returns becomes the cleanup of the effect.
  useEffect(() => afterTransition(() => dispatch(notifsNewsSettingsRequestAction({}))), [dispatch]);
  // The news come anew once, however many languages were tapped.
  useEffect(() => {
    // Reads the store directly: the cleanup below belongs to the first draw, and values from the
    // hooks would still be those of that moment. Joined into text, two lists compare by content.
    const languages = () => selectors.newsLanguages(store.getState()).join();
    const before = languages();
    // Runs when the screen goes away. Starting from EN, a visit that taps DE on and off again ends
    // with the same text, and no news are requested.
    return () => {
      if (languages() !== before) store.dispatch(newsAllRequestAction());
    };
  }, []);

  // The preview follows the stored settings: with tabs 3, 20 and 7 and 20 excluded, it shows the
  // bookmarks, 3 and 7.
  const shown = [bookmarks, ...tabs.filter(({key}) => !excluded_tabs.includes(key))];
  // Decides what the header offers. With five tabs and two hidden it still dismisses all; once the
  // five are hidden it empties the list of exclusions.
  const allHidden = excluded_tabs.length === tabs.length;
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('setting.news.title')} onBack={navigation.goBack} />
      <ScrollView
        ref={page}
        bounces={false}
        scrollEnabled={!isDragging}
        contentContainerStyle={getStyle(styles.page)}
      >
        <SeeAllHeader inSettings headerTextKey="setting.layout.extendedList" />
        <ShadowContainer style={getStyle(styles.card)}>
          <SwitchRow
            rowText={lang('settings.news.noPics')}
            isOn={no_pictures}
            onPress={togglePictures}
            style={{paddingHorizontal: 16, minHeight: 48}}
          />
        </ShadowContainer>
        <LanguageRows onPick={chooseLanguages} />
        <SeeAllHeader
          inSettings
          headerTextKey="settings.news.tabs"
          allTextKey={allHidden ? 'news.sources.selectAll' : 'news.sources.dismissAll'}
          headerAction={() =>
            chooseHiddenTabs(() => (allHidden ? [] : tabs.map(({key}) => key)), tabs.length)
          }
          style={getStyle(styles.section)}
        />
        <QVText style={getStyle(styles.description)}>{lang('settings.news.tabsDescr')}</QVText>
        {/* Shows what the news will have; nothing in it can be pressed. */}
        <View {...outOfReach} style={getStyle(styles.preview)}>
          <ScrollableCategories
            smallIcons
            withIcons={withIcons}
            firstItem="bookmark_small_filled"
            tabs={shown.map(({icon, title}) => (withIcons ? icon : title))}
          />
        </View>
        <ShadowContainer style={[getStyle(styles.card), {paddingVertical: 6}]}>
          <DraggableRubrics
            allNewsTabs={tabs}
            excluded_tabs={excluded_tabs}
            scrollView={page}
            onPickRubric={key => chooseHiddenTabs(stored => toggled(stored, key), tabs.length)}
            onDragBegin={() => setDragging(true)}
            onRelease={() => setDragging(false)}
            onDragEnd={({data}) => orderTabs(data)}
          />
        </ShadowContainer>
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The negative margin of the preview equals the padding of the page, so the strip reaches both
 * edges of the screen. Change the two together.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {padding: 16, paddingBottom: 48},
  section: {marginTop: 24},
  card: {marginTop: 12, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  description: {marginTop: 4, fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
  preview: {marginTop: 12, marginHorizontal: -16},
});
