/*
 * Draws a tab as one of three things, chosen by its text: an icon where it is empty, a drawing
 * where it holds SVG, otherwise a label on one line. The outer touchable takes the presses and
 * reports its own width, while the view inside carries the frame and the fill. The tab keeps no
 * state: what is active comes in from the strip, and presses and widths go back out with the tab's
 * index.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {pressBySpace} from '../controls/pressBySpace';
import {NotifMarker} from '../layout/NotifMarker';
import {QVText} from '../text/QVText';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {useApp} from '../useApp';

/** How all tabs of a strip look. */
export type TabLook = {
  /** Tabs are square icon chips. */
  withIcons?: boolean;
  smallIcons?: boolean;
  /** Drawn on a tab without a text. */
  firstItem?: IconName;
  /** Marks that tab. */
  hasCoinAlerts?: boolean;
  /** Opacity of a touched tab. */
  activeOpacity?: number;
};

type Props = TabLook & {
  /** A label, a drawing as SVG text, or nothing for the icon of `firstItem`. */
  tab: string;
  label: string;
  index: number;
  isActive: boolean;
  /** Larger, and without a frame. */
  isStyled: boolean;
  /** While the first tab is active, the marker lies on its dark ground. */
  isFirstActive: boolean;
  onPress: (index: number) => void;
  /**
   * Called after each layout with the width of the touchable, which can be wider than the chip.
   * Like `onPress`, it should stay the same function between renders, or the memo no longer spares
   * the other tabs.
   */
  onWidth: (index: number, width: number) => void;
};

/**
 * Looks for these letters anywhere and in lower case, so a label must not contain them.
 */
const isDrawing = (tab: string) => tab.includes('svg');

/** One chip of a strip of tabs. */
export const CategoryTab = memo(function CategoryTab({
  tab,
  label,
  index,
  isActive,
  isStyled,
  isFirstActive,
  withIcons = false,
  smallIcons = false,
  firstItem,
  hasCoinAlerts = false,
  activeOpacity = 1,
  onPress,
  onWidth,
}: Props) {
  const {getColor, getStyle} = useApp();

  const idleColor: ThemeKey = withIcons ? 'light_medium' : 'qvLight';
  // The frameless look outranks the active one. Icons and drawings always take this colour, but a
  // label takes it only while active and otherwise keeps the colour of its own style.
  const color = getColor(isStyled ? 'dark_white' : isActive ? 'white_dark' : idleColor);
  const isNarrow = tab.length <= 1;
  // Later entries win, so their order matters. An empty tab with icons starts with a side padding
  // of 16, gets 6 as a narrow one and ends with 0 as a square. The frameless look comes last, so
  // that it also clears the fill of an active tab.
  const chip = [
    getStyle(styles.chip),
    isNarrow && getStyle(styles.narrow),
    withIcons && getStyle(smallIcons ? styles.smallSquare : styles.square),
    isActive && getStyle(styles.activeChip),
    isStyled && getStyle(styles.styledChip),
  ];
  return (
    <DebouncedTouchable
      role="tab"
      aria-selected={isActive}
      aria-label={label}
      debounce={0}
      activeOpacity={activeOpacity}
      onPress={() => onPress(index)}
      {...pressBySpace(() => onPress(index))}
      onLayout={({nativeEvent}) => onWidth(index, nativeEvent.layout.width)}
      style={getStyle(isNarrow || withIcons ? styles.fixed : styles.touch)}
    >
      <View style={chip}>
        {tab === '' ? (
          <Icon name={firstItem} size={withIcons ? (smallIcons ? 15 : 20) : 13} color={color} />
        ) : isDrawing(tab) ? (
          <Icon customXml={tab} injectColors size={isStyled ? 30 : smallIcons ? 20 : 24} color={color} />
        ) : (
          <QVText numberOfLines={1} style={[getStyle(styles.label), isActive && {color}]}>
            {tab}
          </QVText>
        )}
        {tab === '' && hasCoinAlerts ? (
          <NotifMarker style={getStyle(isFirstActive ? styles.activeMarker : styles.marker)} />
        ) : null}
      </View>
    </DebouncedTouchable>
  );
});

/**
 * The border of each marker has the colour of the ground beneath it: `activeMarker` repeats the
 * fill of `activeChip`, so the two must change together.
 */
const styles = styleTable({
  touch: {height: '100%', justifyContent: 'center', flexGrow: 1},
  fixed: {height: '100%', justifyContent: 'center'},
  chip: {
    minHeight: 24,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'qvLight',
  },
  narrow: {paddingHorizontal: 6},
  square: {width: 40, height: 40, paddingHorizontal: 0, borderColor: 'light_medium'},
  smallSquare: {width: 32, height: 32, paddingHorizontal: 0, borderColor: 'light_medium'},
  activeChip: {backgroundColor: 'dark_white', borderColor: 'dark_white'},
  styledChip: {backgroundColor: 'transparent', borderColor: 'transparent'},
  label: {fontSize: 12, lineHeight: 16, maxFontSize: 18, fontFamily: font(500), color: 'qvLight'},
  marker: {top: 4, end: 6, width: 7, height: 7, borderWidth: 1, borderColor: 'contentBackground'},
  activeMarker: {top: 5, end: 5, width: 7, height: 7, borderWidth: 1, borderColor: 'dark_white'},
});
