/*
 * Draws a row of chips that scrolls sideways, one for each item. The type picks how the names are
 * written, and a tap hands the item back to the caller.
 */
import {SideScrollView} from '#/platform/drawing/sideScrollView';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Tag = {id: number; name: string};

/**
 * Generic, so that onPressItem receives the caller's own item with all its fields, not just an id
 * and a name.
 */
type Props<T extends Tag> = {type: 'hashtags' | 'tickers'; items: T[]; onPressItem: (item: T) => void};

/**
 * Hashtags are capitalised after their sign, while a ticker stays as it came: the name BTC is
 * shown as $BTC.
 */
const written = {
  hashtags: (name: string) => `#${utils.capitalize(name)}`,
  tickers: (name: string) => `$${name}`,
};

/** Hashtags or tickers side by side. */
export function SelvarTagsRow<T extends Tag>({type, items, onPressItem}: Props<T>) {
  const {getStyle} = useApp();
  // The keys are positions, so an item that occurs twice causes no clash of keys.
  return (
    <SideScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={getStyle(styles.row)}
    >
      {items.map((item, index) => (
        <ShadowContainer
          softShadow
          key={index}
          onPress={() => onPressItem(item)}
          style={getStyle(styles.chip)}
        >
          <QVText plain style={getStyle(styles.name)}>
            {written[type](item.name)}
          </QVText>
        </ShadowContainer>
      ))}
    </SideScrollView>
  );
}

/**
 * Chips of 46 with 4 above and 12 below make the row at least 62 high.
 */
const styles = styleTable({
  // The shadows of the chips need their room.
  row: {gap: 8, paddingStart: 16, paddingEnd: 8, paddingTop: 4, paddingBottom: 12},
  chip: {
    minHeight: 46,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  name: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
});
