import {FlashList} from '@shopify/flash-list';
import type {ReactElement} from 'react';
import {View} from 'react-native';
import {useNearEnd} from '#/platform/drawing/useNearEnd';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {BlockLoader} from '../loaders/BlockLoader';
import {NoInternet} from '../loaders/NoInternet';
import {NoResults} from '../loaders/NoResults';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {entriesOf, type Entry} from './basicList';
import {SelvarBasicListItem, type RowRecords, type RowType} from './SelvarBasicListItem';

type Props<Type extends RowType> = {
  type: Type;
  /** Those of the day and the followed ones begin with their pinned rows; a tap on a blocked author takes it away. */
  subtype?: string;
  data: RowRecords[Type][];
  /** The ids of the pinned rows. */
  fixed?: number[];
  /** The ids of the chosen rows. */
  picked?: number[];
  /** Rows are on their way. */
  fetching?: boolean;
  /** Asks again for what has failed; without it nothing has. */
  onRetry?: () => void;
  /** The user comes near the end. */
  onLoadMore?: () => void;
  /** Keep it the same function, or all rows are drawn anew. */
  onPressItem: (item: RowRecords[Type], isPicked: boolean) => void;
  plainHashtags?: boolean;
  customHeader?: ReactElement;
};

const none: number[] = [];

/** A list of authors, hashtags or plain texts with a sign for what is chosen. */
export function SelvarBasicList<Type extends RowType>({
  type,
  subtype,
  data,
  fixed = none,
  picked = none,
  fetching = false,
  onRetry,
  onLoadMore,
  onPressItem,
  plainHashtags,
  customHeader,
}: Props<Type>) {
  const {getStyle, lang} = useApp();
  const isNearEnd = useNearEnd();
  if (!data.length) {
    if (fetching)
      return (
        <View style={{flex: 1}}>
          <BlockLoader noZIndex type="selvar_basic" />
        </View>
      );
    if (onRetry) return <NoInternet onReload={onRetry} />;
    return <NoResults text={subtype === 'blocked' ? lang('selvar.noBlocked') : undefined} />;
  }
  const chosen = new Set(picked);
  return (
    <FlashList<Entry<RowRecords[Type]>>
      data={entriesOf(data, {subtype, type, fixed})}
      extraData={picked}
      keyExtractor={entry => ('title' in entry ? entry.title : String(entry.item.id))}
      getItemType={entry => ('title' in entry ? 'title' : 'row')}
      renderItem={({item: entry}) =>
        'title' in entry ? (
          <QVText role="heading" numberOfLines={2} style={getStyle(styles.title)}>
            {lang(entry.title)}
          </QVText>
        ) : (
          <SelvarBasicListItem<Type>
            type={type}
            item={entry.item}
            isPicked={chosen.has(entry.item.id)}
            isRemovable={subtype === 'blocked'}
            plainHashtags={plainHashtags}
            onPress={onPressItem}
          />
        )
      }
      onScroll={({nativeEvent}) => {
        if (onLoadMore && isNearEnd(nativeEvent, data.length)) onLoadMore();
      }}
      scrollEventThrottle={100}
      // A followed row goes to the top; the place where one reads doesn't go with it.
      maintainVisibleContentPosition={{disabled: true}}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={customHeader ?? <View style={{height: 20}} />}
      // A search field floats over the lower end.
      contentContainerStyle={{paddingBottom: 90}}
    />
  );
}

const styles = styleTable({
  title: {
    marginHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 6,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
  },
});
