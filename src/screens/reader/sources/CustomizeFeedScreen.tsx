/*
 * Lets somebody choose the sources of the personal feed on swipeable pages, one for each language
 * and a last one for Twitter. Sources and picks live in the store; NewsSources lists them and
 * calls back here. A single pick is dispatched at once, while choosing a whole tab first waits for
 * the answer in PickAllModal. Both note the change before they dispatch and report it, and
 * useFeedRenewal uses that note when the screen closes.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Loader} from '#/components/loaders/Loader';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {newsSourceAction, newsSourcePickAllAction} from '#/store/slices/app';
import {newsSourcesRequestAction} from '#/store/slices/news';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import type {NewsSource} from '#/types/news';
import {utils} from '#/utils';
import {useWholeView} from '../useWholeView';
import {NewsSources} from './NewsSources';
import {PickAllModal} from './PickAllModal';
import {makeLangsList, sourcesOf, type SourceTab} from './sources';
import {useFeedRenewal} from './useFeedRenewal';

/**
 * The Twitter tab has no analytics_name; the default lets it be reported with an empty feed
 * language instead of failing at toLowerCase.
 */
const reportPick = ({analytics_name = ''}: SourceTab, data: {Domain: string; From: string; Action: string}) =>
  utils.eventReporter({
    analyticsEvent: 'MyFeedAction',
    data: {...data, 'Feed Language': analytics_name.toLowerCase(), Language: utils.getLang()},
  });

/** Picks the sources of the personal feed, language by language. */
export function CustomizeFeedScreen({navigation}: ScreenProps<'CustomizeFeedScreen'>) {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const languages = useAppSelector(selectors.languages);
  const locale = useAppSelector(state => state.lang.locale);
  // A missing payload and an empty one both count as signed out.
  const isSignedIn = useAppSelector(({user}) => Object.keys(user.auth_payload ?? {}).length > 0);
  const sources = useAppSelector(({news}) => news.sources_payload);
  const isLoading = useAppSelector(({news}) => news.sources_fetching);
  // One text for all pages, so a search stays in force when the tab changes.
  const [searchText, setSearchText] = useState('');
  // The index into tabs. A press on a tab doesn't set it directly: it moves the pager, which tells
  // the new page through onPageChange.
  const [page, setPage] = useState(0);
  /** What "Choose all" would toggle, while it asks. */
  const [allIds, setAllIds] = useState<number[] | null>(null);
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(0);
  const noteChange = useFeedRenewal();
  useWholeView({Name: 'Manage MyFeed'});

  // One filled list, web or Twitter, is enough: null then takes the place of the request.
  const hasSources = Object.values(sources).some(list => list.length > 0);
  useNeeded(hasSources ? null : newsSourcesRequestAction(), useCanAsk());

  // The Twitter tab is appended even when there are no languages, so the first page has a tab in
  // any case.
  const tabs = makeLangsList(languages, locale);
  const tab = tabs[page];

  // wasPicked is the state before the tap, hence "remove" when it is true.
  const pick = ({id, domain}: NewsSource, wasPicked: boolean, from: SourceTab) => {
    noteChange();
    dispatch(newsSourceAction(id, wasPicked));
    // Not to be confused with from, the tab: this tells whether a search text was set when the
    // source was tapped.
    const From = searchText ? 'search' : 'list';
    reportPick(from, {Domain: domain, From, Action: wasPicked ? 'remove' : 'add'});
  };
  // The ids are toggled, not set. With 2 picked out of 1, 2 and 3 they are [1, 2, 3, 2], which
  // leaves all three picked. An empty array clears the picks of every tab, not only of this one.
  const doPickAll = (ids: number[], from: SourceTab) => {
    noteChange();
    dispatch(newsSourcePickAllAction(ids));
    reportPick(from, {Domain: '', From: 'list', Action: ids.length ? 'select all' : 'dismiss all'});
    setAllIds(null);
  };
  // Only choosing all is asked about: its ids wait in allIds, which opens the modal. No ids mean
  // dismissing all, and that is done straight away.
  const renderPage = (index: number) => (
    <NewsSources
      tab={tabs[index]}
      searchString={searchText}
      sourceAction={pick}
      pickAllAction={(ids, from) => (ids.length ? setAllIds(ids) : doPickAll(ids, from))}
    />
  );
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={getStyle(styles.screen)}
    >
      <Header text={lang('userSources.title')} onBack={navigation.goBack} />
      <ScrollableCategories
        tabs={tabs.map(({key}) => key)}
        activeTab={page}
        position={position}
        goToPage={index => pager.current?.goToPage(index)}
        customPressHandler={{
          // True for each tab but the first while nobody is signed in. swipeEnabled hangs on the
          // same flag, so the two must change together.
          verify: index => !isSignedIn && index > 0,
          handler: () => navigation.navigate('AuthScreen', {from: 'News Settings'}),
        }}
      />
      <View style={{flex: 1}}>
        <Pager
          ref={pager}
          keys={tabs.map(({value}) => value)}
          renderPage={renderPage}
          position={position}
          swipeEnabled={isSignedIn}
          onPageChange={setPage}
        />
        {isLoading ? <Loader style={getStyle(styles.loader)} /> : null}
      </View>
      <SearchBar
        value={searchText}
        field="searchText"
        tooltip={lang('userSources.add.search')}
        onInput={({data}) => setSearchText(data)}
      />
      <PickAllModal
        visible={allIds !== null}
        count={sourcesOf(sources, tab).length}
        language={tab.value}
        onOKpress={() => allIds && doPickAll(allIds, tab)}
        hideModal={() => setAllIds(null)}
      />
    </ScreenWrapper>
  );
}

/**
 * The loader lies over the pager without taking room, so the pages don't shift when it comes and
 * goes.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  loader: {position: 'absolute', top: '40%'},
});
