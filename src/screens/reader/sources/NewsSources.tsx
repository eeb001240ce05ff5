/*
 * Lists the sources of one tab, with a header for choosing or dismissing all of them while there
 * is no search text. It reads sources and picks from the store but changes neither: presses go up
 * through the props, and the new picks come back through the store and reorder the list.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {NoResults} from '#/components/loaders/NoResults';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {SelectRow} from '#/components/rows/SelectRow';
import {TapSafeList} from '#/components/rows/TapSafeList';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {NewsSource} from '#/types/news';
import {areAllPicked, idsToToggle, listedSources, sourcesOf, type SourceTab} from './sources';

type Props = {
  tab: SourceTab;
  searchString: string;
  sourceAction: (source: NewsSource, wasPicked: boolean, tab: SourceTab) => void;
  /** Receives the ids to toggle; none of them clears every pick. */
  pickAllAction: (ids: number[], tab: SourceTab) => void;
};

/** The sources of one language. */
export function NewsSources({tab, searchString, sourceAction, pickAllAction}: Props) {
  const sources = useAppSelector(({news}) => news.sources_payload);
  const pickedIds = useAppSelector(({app}) => app.sources_picked);
  // For the lookups by id. The array it is built from goes to the list as extraData, so that a
  // changed pick renders the rows again.
  const picked = new Set(pickedIds);
  // The whole tab, whereas data is what the search leaves of it. Without a search text both hold
  // the same sources, so the header, shown only then, may count one and test the other.
  const own = sourcesOf(sources, tab);
  const data = listedSources(own, picked, searchString);

  if (searchString && !data.length) return <NoResults />;
  const press = (source: NewsSource, wasPicked: boolean) => sourceAction(source, wasPicked, tab);
  // An empty tab must not hand anything on: idsToToggle would return no ids for it, and those
  // clear the picks of all tabs.
  const pickAll = () => {
    if (data.length) pickAllAction(idsToToggle(data, picked), tab);
  };
  // A tab without sources still gets here when nothing is searched for, and its header then counts
  // 0.
  return (
    <View style={{flex: 1}}>
      {searchString ? null : (
        <SeeAllHeader
          inCustomizeFeed
          headerTextKey="news.sources"
          allTextKey={areAllPicked(own, picked) ? 'news.sources.dismissAll' : 'news.sources.selectAll'}
          addHeaderText={` (${data.length})`}
          headerAction={pickAll}
          style={{paddingHorizontal: 16, paddingVertical: 8}}
        />
      )}
      <TapSafeList
        data={data}
        extraData={pickedIds}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) => (
          <SourceRow
            source={item}
            isPicked={picked.has(item.id)}
            searchString={searchString}
            onPress={press}
          />
        )}
        // A picked row goes to the top; the place where one reads doesn't go with it.
        maintainVisibleContentPosition={{disabled: true}}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        // The search field floats over the lower end.
        contentContainerStyle={{paddingHorizontal: 16, paddingTop: searchString ? 8 : 0, paddingBottom: 96}}
      />
    </View>
  );
}

type RowProps = {
  source: NewsSource;
  isPicked: boolean;
  searchString: string;
  onPress: (source: NewsSource, wasPicked: boolean) => void;
};

/**
 * Hands on the pick state the row shows, so the parent learns what it was before the press.
 */
const SourceRow = memo(function SourceRow({source, isPicked, searchString, onPress}: RowProps) {
  return (
    <SelectRow
      text={source.domain}
      imageUri={source.logo}
      isPicked={isPicked}
      searchString={searchString}
      onPress={() => onPress(source, isPicked)}
    />
  );
});
