/*
 * Puts together the search bar, the tabs and the pages around one search object from
 * useSelvarSearch. Typing and searching go from the bar into that object, and the pages read the
 * outcome through SearchContext. Turning a page reports to search.turnTo, from which the active
 * tab, the hint and the header's options follow. The route's type is the key, so a change of it
 * discards the whole search state.
 */
import isEqual from 'fast-deep-equal';
import {useRef} from 'react';
import {useSharedValue} from 'react-native-reanimated';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {FadeLine} from '#/components/layout/FadeLine';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {pageViews} from './SearchPages';
import {searchForms, searchTabs} from './searchForms';
import {useSearchViews} from './useSearchViews';
import {SearchContext, useSelvarSearch} from './useSelvarSearch';

type Props = ScreenProps<'SelvarSearchScreen'>;

/** Finds posts, authors and hashtags, and lists what one can follow or pick. */
export const SelvarSearchScreen = (props: Props) => (
  // Opened for something else, an open search begins anew.
  <Search key={props.route.params?.type} {...props} />
);

function Search({navigation, route}: Props) {
  const {getColor, lang} = useApp();
  // Called once for the whole screen: the bar, the pages and useSearchViews must share the same
  // object, since a second call would have a state of its own.
  const search = useSelvarSearch(route.params);
  const {form, tabs, tab, page, posts, authors, hashtags} = search;
  // Tells whether the search parameters differ from the defaults. They are compared by content,
  // because an equal set may well be another object.
  const hasParams = useAppSelector(
    ({selvar}) => !isEqual(selvar.search_params, AppConstants.selvarSearchParams),
  );
  // A tap on a tab goes to the pager, which does the turning, instead of setting the page here.
  const pager = useRef<PagerHandle>(null);
  // Shared by the pager and the row of tabs. Changing it doesn't render the screen.
  const position = useSharedValue(0);
  useSearchViews(search);

  // The search is told before the navigation starts, while this screen is still in front. The
  // index of the current page goes along as the type.
  const openOptions = () => {
    search.leaveForOptions();
    navigation.navigate('SelvarSearchSettingsScreen', {type: page});
  };
  // The index counts within tabs, the same array that gives the pager its keys, which is why the
  // entry is taken to exist.
  const renderPage = (index: number) => {
    const Page = pageViews[tabs[index]!];
    return <Page />;
  };
  // Without a form the title of 'everything' is used. A form may have no title, so the header
  // translates it only if there is one.
  const {title} = searchForms[form ?? 'everything'];
  // Options exist only for a plain search, and not on the hashtags tab. Elsewhere the header gets
  // false both for the handler and for the mark of changed parameters.
  const hasAdvanced = !form && tab !== 'hashtags';
  // Any of the three lists keeps the bar busy, even one whose tab isn't in front. For posts, null
  // is the value that means idle, hence the comparison.
  const isBusy = posts.loading !== null || authors.isLoading || hashtags.isLoading;
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={{flex: 1, backgroundColor: getColor('contentBackground')}}
    >
      <Header
        text={title && lang(title)}
        onBack={navigation.goBack}
        advSearch={hasAdvanced && openOptions}
        hasSelvarSearchParams={hasAdvanced && hasParams}
      />
      {tabs.length > 1 ? (
        <ScrollableCategories
          tabs={tabs.map(each => lang(searchTabs[each].label))}
          activeTab={page}
          position={position}
          goToPage={index => pager.current?.goToPage(index)}
        />
      ) : null}
      <FadeLine height={2} />
      <SearchContext value={search}>
        <Pager
          ref={pager}
          keys={tabs}
          renderPage={renderPage}
          position={position}
          onPageChange={search.turnTo}
        />
      </SearchContext>
      <SearchBar
        autoFocus
        value={search.text}
        tooltip={lang(searchTabs[tab].hint)}
        onInput={({data}) => search.type(data)}
        onSearch={search.search}
        searchFetching={isBusy}
        hasResults={search.hasRows}
      />
    </ScreenWrapper>
  );
}
