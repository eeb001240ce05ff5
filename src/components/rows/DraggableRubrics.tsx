/*
 * Draws tabs as sortable rows, each with a handle, a title and, for news, a switch. A new order
 * comes about by a drag or by a single move without one, and both hand the whole list to
 * `onDragEnd`. No order is kept here: the owner must pass the new one back in `allNewsTabs`. A
 * drag also calls `onDragBegin` and `onRelease`, between which the owner holds the page still.
 */
import {View, type ScrollView} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, type AnimatedRef} from 'react-native-reanimated';
import Sortable, {useItemContext, type SortableGridDragEndParams} from 'react-native-sortables';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {useSpoken} from '../text/useSpoken';
import {useApp} from '../useApp';
import {lift} from './lift';
import {Movable, useMoves} from './Movable';
import {SwitchRow} from './SwitchRow';
import {useGrip} from './useGrip';
import {useMover} from './useMover';
import {useScrollAlong} from './useScrollAlong';

/**
 * `key` must be unique, since it identifies the row in the grid. `icon` is the XML of the drawing,
 * not a name.
 */
type Rubric = {key: number; title: string; icon?: string};

type Props<R extends Rubric> = {
  /** In the order of the screen. */
  allNewsTabs: R[];
  /** The keys of hidden tabs. */
  excluded_tabs?: number[];
  /**
   * Also called for tabs without a switch, when their row is pressed.
   */
  onPickRubric?: (key: number) => void;
  /** The page must not scroll from here until the release. */
  onDragBegin: () => void;
  /**
   * Runs at every drop, also when the row lands where it was.
   */
  onRelease: () => void;
  /** Receives the tabs in their new order. */
  onDragEnd: (report: {data: R[]}) => void;
  /** Tabs of the posts platform have neither icon nor switch. */
  selvar?: boolean;
  /** The page: it scrolls along when a row comes near to its edge. */
  scrollView: AnimatedRef<ScrollView>;
};

const LONG_PRESS = 500;
/**
 * The grid wants text as keys, while `excluded_tabs` is compared with the numbers.
 */
const keyOf = ({key}: Rubric) => String(key);

/** Tabs that are switched on and off, and dragged into another order: at once by their handles, or once they are held. */
export function DraggableRubrics<R extends Rubric>({
  allNewsTabs,
  excluded_tabs = [],
  onPickRubric,
  onDragBegin,
  onRelease,
  onDragEnd,
  selvar = false,
  scrollView,
}: Props<R>) {
  // Such a move calls neither `onDragBegin` nor `onRelease`, as the page was never held.
  const move = useMover({items: allNewsTabs, keyOf, onMove: data => onDragEnd({data})});
  const drag = useScrollAlong(onDragBegin, ({data, fromIndex, toIndex}: SortableGridDragEndParams<R>) => {
    // Stands before the check, or a row dropped in its old place would leave the page locked.
    onRelease();
    // `data` is already rearranged: with A, B, C a drag from 0 to 2 reports B, C, A.
    if (fromIndex !== toIndex) onDragEnd({data});
  });
  return (
    <Sortable.Grid
      customHandle
      data={allNewsTabs}
      keyExtractor={keyOf}
      renderItem={({item, index}) => (
        <Movable itemKey={keyOf(item)} index={index} isLast={index === allNewsTabs.length - 1} onMove={move}>
          <DraggableRubricItem
            item={item}
            isOn={!excluded_tabs.includes(item.key)}
            isLast={index === allNewsTabs.length - 1}
            selvar={selvar}
            onPickRubric={onPickRubric}
          />
        </Movable>
      )}
      rowGap={1}
      dragActivationDelay={LONG_PRESS}
      activeItemScale={1.02}
      overDrag="vertical"
      scrollableRef={scrollView}
      {...drag}
    />
  );
}

type ItemProps = {
  item: Rubric;
  /**
   * False for a hidden tab, which keeps its place in the grid and can still be dragged.
   */
  isOn: boolean;
  isLast: boolean;
  selvar: boolean;
  onPickRubric?: (key: number) => void;
};

function DraggableRubricItem({item, isOn, isLast, selvar, onPickRubric}: ItemProps) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const moves = useMoves();
  const color = getColor('qvLight');
  const yellow = getColor('qvYellow');
  // Known only inside an item of the grid, which is why the row is a component of its own.
  const {isActive} = useItemContext();
  const grip = useGrip();
  // The frame is always there and only changes its colour, so a lifted row keeps its size. The
  // shared value is read in the worklet, without drawing the row again.
  const frame = useAnimatedStyle(() => ({borderColor: isActive.get() ? yellow : 'transparent'}));
  return (
    <Animated.View style={[getStyle(styles.item), frame]}>
      <GestureDetector gesture={grip} touchAction="none">
        <View
          accessible
          role="button"
          tabIndex={0}
          aria-label={`${say('sortOrder')}: ${item.title}`}
          {...moves}
          style={getStyle(styles.handle)}
        >
          <Icon name="draggable" size={16} color={color} />
        </View>
      </GestureDetector>
      <Sortable.Handle style={{flex: 1}}>
        <SwitchRow
          rowText={item.title}
          withSwitch={!selvar}
          isOn={isOn}
          onPress={() => onPickRubric?.(item.key)}
          onLongPress={lift}
          style={getStyle(styles.row)}
        >
          {selvar || !item.icon ? null : (
            <Icon injectColors customXml={item.icon} size={20} color={color} style={{marginEnd: 8}} />
          )}
        </SwitchRow>
      </Sortable.Handle>
      {isLast ? null : <View style={getStyle(styles.line)} />}
    </Animated.View>
  );
}

/**
 * The line lies in the gap between two rows: `bottom` counts from inside the border, so -2 passes
 * the border of 1 and fills the `rowGap` of 1. Change these three together.
 */
const styles = styleTable({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: 'default_dark_grey',
  },
  line: {position: 'absolute', bottom: -2, start: 0, end: 0, height: 1, backgroundColor: 'light_medium'},
  handle: {width: 44, height: 48, alignItems: 'center', justifyContent: 'center', cursor: 'pointer'},
  row: {minHeight: 48, paddingEnd: 16},
});
