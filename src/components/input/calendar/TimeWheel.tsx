/*
 * Lets the user choose a number by scrolling a list under a fixed frame. The scroll position is
 * the state: `start` sets it once, and from then on each scroll event is turned into a row and
 * reported through `onChange`. Pressing a row merely scrolls to it, so the report comes from the
 * scrolling here too.
 */
import {useEffect, useRef, useState} from 'react';
import {Pressable, ScrollView, View, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';
import {snapping} from '#/platform/drawing/snapping';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../../text/QVText';
import {useApp} from '../../useApp';

type Props = {count: number; start: number; label: string; onChange: (value: number) => void};

/**
 * Row height, snapping step and the divisor in `follow` have to be the same number, or the framed
 * row isn't the reported one.
 */
const ROW = 60;

/** Three rows of a wheel with the numbers from 0 on; the middle one is chosen. */
export function TimeWheel({count, start, label, onChange}: Props) {
  const {getStyle} = useApp();
  const wheel = useRef<ScrollView>(null);
  // A later value comes from the wheel itself, which may still be turning.
  const [first] = useState(start * ROW);
  // `first` never changes, so this runs on mounting and doesn't pull back a wheel that is turning.
  useEffect(() => wheel.current?.scrollTo({y: first, animated: false}), [first]);

  const follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    // The nearest row counts: an offset of 130 is 2.17 rows and gives 2.
    const row = Math.round(nativeEvent.contentOffset.y / ROW);
    // Scrolling past an end would give rows that don't exist: -40 gives -1, which becomes 0. The
    // same value may be reported many times during one turn.
    onChange(Math.min(count - 1, Math.max(0, row)));
  };
  return (
    <View style={getStyle(styles.wheel)}>
      <View style={getStyle(styles.chosen)} />
      <ScrollView
        ref={wheel}
        aria-label={label}
        showsVerticalScrollIndicator={false}
        contentOffset={{x: 0, y: first}}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={follow}
        style={snapping.list}
        contentContainerStyle={getStyle(styles.rows)}
      >
        {Array.from({length: count}, (_, value) => (
          <Pressable
            key={value}
            tabIndex={-1}
            onPress={() => wheel.current?.scrollTo({y: value * ROW})}
            style={[getStyle(styles.row), snapping.row]}
          >
            <QVText style={getStyle(styles.text)}>{String(value).padStart(2, '0')}</QVText>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The padding of one row above and below lets the first and the last number reach the middle: at
 * offset 0, the 0 stands at 60, where the frame begins.
 */
const styles = styleTable({
  wheel: {height: 3 * ROW, width: 144, flexShrink: 1},
  chosen: {
    position: 'absolute',
    top: ROW,
    height: ROW,
    start: 0,
    end: 0,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: 'qvBlue',
  },
  rows: {paddingVertical: ROW},
  row: {height: ROW, justifyContent: 'center'},
  text: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_light', textAlign: 'center'},
});
