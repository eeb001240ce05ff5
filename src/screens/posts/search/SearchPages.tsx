/*
 * Renders the pages of the search, one for each tab. The pages take no search data as props but
 * read it from useSearch, so they must stand inside the SearchContext that the search screen
 * provides. Each page first decides whether there is anything to show or wait for, and otherwise
 * gives its place to Nothing.
 */
import type {ReactElement} from 'react';
import {View} from 'react-native';
import {NoResults} from '#/components/loaders/NoResults';
import {SelvarBasicList} from '#/components/posts/SelvarBasicList';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SubscriptionType} from '#/types/selvar';
import {searchTabs, type SearchTab, type Thing} from './searchForms';
import {useSearch} from './useSelvarSearch';

/** In place of a list that holds nothing and awaits nothing. */
function Nothing({of}: {of: SearchTab}) {
  // "No result" is said only after a search and while this tab has a text; in other cases the
  // general invitation to search stands.
  const {lang} = useApp();
  const {hasSearched, textOf} = useSearch();
  return <NoResults text={lang(hasSearched && textOf(of) ? 'search.noResult' : 'selvar.searchCommon')} />;
}

/** How much the search has found; lists that aren't searched first have none. */
function Count({of, count}: {of: SearchTab; count: number}): ReactElement {
  const {getStyle, lang} = useApp();
  // A form means a list to choose from, which gets a small space in place of the heading with its
  // number.
  if (useSearch().form) return <View style={{height: 12}} />;
  return (
    <QVText role="heading" style={getStyle(styles.count)}>
      {lang(searchTabs[of].label)} ({count})
    </QVText>
  );
}

function PostsFound() {
  const {posts} = useSearch();
  // A missing list and an empty object both mean that no answer is held. An answer without posts,
  // such as {posts: []}, still has a key, so it goes on to the list and shows a count of 0.
  const isEmptied = !posts.list || !Object.keys(posts.list).length;
  if (isEmptied && !posts.loading && !posts.hasFailed) return <Nothing of="posts" />;
  return <SelvarPostList posts={posts} customHeader={<Count of="posts" count={posts.rows.length} />} />;
}

function ThingsFound({type}: {type: SubscriptionType}) {
  // The type also names the part of the search to read, so one component serves both authors and
  // hashtags.
  const {form, picked, onPress, tabs, [type]: things} = useSearch();
  const {rows, fixed, count, isLoading, hasFailed, reload, loadMore} = things;
  // A failed list isn't treated as empty: it has to be rendered, since the retry is offered there.
  if (!rows.length && !isLoading && !hasFailed) return <Nothing of={type} />;
  return (
    <SelvarBasicList<SubscriptionType>
      type={type}
      subtype={form}
      data={rows}
      fixed={fixed}
      picked={picked(type)}
      fetching={isLoading}
      onRetry={hasFailed ? reload : undefined}
      onLoadMore={loadMore}
      onPressItem={onPress[type] as (thing: Thing, isPicked: boolean) => void}
      plainHashtags={tabs.length < 3}
      customHeader={<Count of={type} count={count} />}
    />
  );
}

/**
 * Made once, outside any render: the screen uses these functions as components, and a new function
 * in each render would make React mount the page anew and lose its state. The Record type demands
 * a page for each tab.
 */
export const pageViews: Record<SearchTab, () => ReactElement> = {
  posts: PostsFound,
  authors: () => <ThingsFound type="authors" />,
  hashtags: () => <ThingsFound type="hashtags" />,
};

const styles = styleTable({
  count: {
    marginHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 8,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(600),
    color: 'dark_white',
  },
});
