import type {ComponentType, ReactElement} from 'react';
import {View} from 'react-native';
import {useNearEnd} from '#/platform/drawing/useNearEnd';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {BlockLoader} from '../loaders/BlockLoader';
import {NoInternet} from '../loaders/NoInternet';
import {NoResults} from '../loaders/NoResults';
import {TapSafeList} from '../rows/TapSafeList';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {entriesOf, type Entry} from './basicList';
import {SelvarBasicListItem, type RowRecords} from './SelvarBasicListItem';
import {SelvarDraftListItem} from './SelvarDraftListItem';
import type {utils} from '#/utils';

type Records = RowRecords & {drafts: utils.DraftListEntry};
type ListType = keyof Records;

type Props<Type extends ListType> = {
  type: Type;
  /** Those of the day and the followed ones begin with their pinned rows; a tap on a blocked author takes it away. */
  subtype?: string;
  data: Records[Type][];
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
  onPressItem: (item: Records[Type], isPicked: boolean) => void;
  /** Drafts are removed by a swipe. */
  onRemoveItem?: (item: Records[Type]) => void;
  plainHashtags?: boolean;
  customHeader?: ReactElement;
};

const none: number[] = [];
const emptyTexts: Record<string, TextKey | undefined> = {
  blocked: 'selvar.noBlocked',
  drafts: 'selvar.noDrafts',
};

type RowProps<Type extends ListType> = {
  type: Type;
  item: Records[Type];
  isLast: boolean;
  isPicked: boolean;
  isRemovable: boolean;
  plainHashtags?: boolean;
  onPress: (item: Records[Type], isPicked: boolean) => void;
  onRemoveItem?: (item: Records[Type]) => void;
};

const rowOf = <Type extends ListType>(type: Type) =>
  (type === 'drafts' ? SelvarDraftListItem : SelvarBasicListItem) as ComponentType<RowProps<Type>>;

/** A list of authors, hashtags or plain texts with a sign for what is chosen, or of the user's own drafts. */
export function SelvarBasicList<Type extends ListType>({
  type,
  subtype,
  data,
  fixed = none,
  picked = none,
  fetching = false,
  onRetry,
  onLoadMore,
  onPressItem,
  onRemoveItem,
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
    const emptyText = subtype && emptyTexts[subtype];
    return <NoResults text={emptyText && lang(emptyText)} />;
  }
  const chosen = new Set<number | string>(picked);
  const Row = rowOf(type);
  return (
    <TapSafeList<Entry<Records[Type]>>
      data={entriesOf(data, {subtype, type, fixed})}
      extraData={picked}
      keyExtractor={entry => ('title' in entry ? entry.title : String(entry.item.id))}
      getItemType={entry => ('title' in entry ? 'title' : 'row')}
      renderItem={({item: entry, index}) =>
        'title' in entry ? (
          <QVText role="heading" numberOfLines={2} style={getStyle(styles.title)}>
            {lang(entry.title)}
          </QVText>
        ) : (
          <Row
            type={type}
            item={entry.item}
            isLast={index === data.length - 1}
            isPicked={chosen.has(entry.item.id)}
            isRemovable={subtype === 'blocked'}
            plainHashtags={plainHashtags}
            onPress={onPressItem}
            onRemoveItem={onRemoveItem}
          />
        )
      }
      onScroll={({nativeEvent}) => {
        if (onLoadMore && isNearEnd(nativeEvent, data.length)) onLoadMore();
      }}
      scrollEventThrottle={16}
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
