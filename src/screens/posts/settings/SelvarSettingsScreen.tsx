/*
 * Lays out the settings of the posts platform: a switch for pictures, the tabs in an order that
 * can be changed by dragging, and a link to the blocked authors. What is shown comes from
 * `selvar_params` in the store, and changes go out through `togglePictures` and `orderTabs`. The
 * screen keeps no copy of the settings; its own state only tells whether a row is being dragged.
 */
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {outOfReach} from '#/components/paging/outOfReach';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {postTabs} from '#/components/posts/postTabs';
import {ArrowBlock} from '#/components/rows/ArrowBlock';
import {DraggableRubrics} from '#/components/rows/DraggableRubrics';
import {SwitchRow} from '#/components/rows/SwitchRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {orderTabs, togglePictures} from './postSettings';

/** How the posts platform looks, the order of its tabs, and the way to the blocked authors. */
export function SelvarSettingsScreen({route, navigation}: ScreenProps<'SelvarSettingsScreen'>) {
  const {getStyle, lang} = useApp();
  // May be undefined, so the switch below reads it with `?.`, and `postTabs` is handed the value
  // as it is.
  const params = useAppSelector(({app}) => app.selvar_params);
  // Page and rows both move vertically. Scrolling is turned off from `onDragBegin` until
  // `onRelease`, or the page would compete with the dragged row for the same gesture. Both
  // callbacks are needed: without the second the page would stay locked.
  const [isDragging, setDragging] = useState(false);
  // One ref for two users: it is attached to the page's `ScrollView` and also handed to
  // `DraggableRubrics` as its `scrollView`. It has to be on the element that really scrolls, so
  // move it along if the layout changes.
  const page = useAnimatedRef<ScrollView>();
  // The route may come without parameters; the report then carries an empty `From`.
  useScreenView({Name: 'Settings Selvar', From: route.params?.from ?? ''});

  // The bookmarks, which have no title, always come first.
  const tabs = postTabs(params).flatMap(({key, title}) => (title ? {key, title: lang(title)} : []));
  // The preview and the draggable list are fed from the same `tabs`, so both show the same titles
  // in the same order. The preview takes only the titles, while the list also needs the keys, and
  // `orderTabs` receives the data of the finished drag.
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('settings.selvar.title')} onBack={navigation.goBack} />
      <ScrollView
        ref={page}
        bounces={false}
        scrollEnabled={!isDragging}
        contentContainerStyle={getStyle(styles.page)}
      >
        <SeeAllHeader inSettings headerTextKey="setting.layout.extendedList" />
        <ShadowContainer style={getStyle(styles.card)}>
          <SwitchRow
            rowText={lang('settings.selvar.noPics')}
            isOn={params?.no_pictures}
            onPress={togglePictures}
            style={{paddingHorizontal: 16, minHeight: 48}}
          />
        </ShadowContainer>
        <SeeAllHeader inSettings headerTextKey="settings.news.tabs" style={getStyle(styles.section)} />
        <QVText style={getStyle(styles.description)}>{lang('settings.selvar.tabsDescr')}</QVText>
        {/* Shows what the platform will have; nothing in it can be pressed. */}
        <View {...outOfReach} style={getStyle(styles.preview)}>
          <ScrollableCategories tabs={tabs.map(({title}) => title)} />
        </View>
        <ShadowContainer style={[getStyle(styles.card), {paddingVertical: 6}]}>
          <DraggableRubrics
            selvar
            allNewsTabs={tabs}
            scrollView={page}
            onDragBegin={() => setDragging(true)}
            onRelease={() => setDragging(false)}
            onDragEnd={({data}) => orderTabs(data)}
          />
        </ShadowContainer>
        <SeeAllHeader inSettings headerTextKey="settings.security" style={getStyle(styles.section)} />
        <ArrowBlock
          text={lang('settings.blockedUsers')}
          onPress={() => navigation.navigate('SelvarAuthorsScreen', {type: 'blocked'})}
          style={{marginTop: 12}}
        />
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The negative margin of `preview` cancels the page's padding of 16 on either side, so the strip
 * of tabs reaches both edges of the screen. Change the two numbers together.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {padding: 16, paddingBottom: 48},
  section: {marginTop: 24},
  card: {marginTop: 12, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  description: {marginTop: 4, fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
  preview: {marginTop: 12, marginHorizontal: -16},
});
