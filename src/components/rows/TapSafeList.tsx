import type {FlashListProps, FlashListRef} from '@shopify/flash-list';
import {createContext, useContext, useEffect, useState, type Ref} from 'react';
import type {ViewProps} from 'react-native';
import {FlashList, RowFrame} from '#/platform/drawing/flashList';
import {DOUBLE_TAP} from '../frames/useTapBeside';
import {movedRows} from './movedRows';

type Props<Row> = FlashListProps<Row> & {
  data: readonly Row[];
  keyExtractor: (row: Row, index: number) => string;
  ref?: Ref<FlashListRef<Row>>;
};

const none: ReadonlySet<number> = new Set();
const MovedRows = createContext(none);

/** Only this frame of a row is drawn anew when the row gets out of reach and back. */
function Cell({index, style, ...cell}: ViewProps & {index: number}) {
  const hasMoved = useContext(MovedRows).has(index);
  return <RowFrame {...cell} style={[style, hasMoved && untouchable]} />;
}
const untouchable = {pointerEvents: 'none'} as const;

/**
 * A recycling list whose rows may move when one of them is tapped. A second quick tap was meant for what stood there
 * before: a row that has just come under the finger takes none.
 */
export function TapSafeList<Row>({ref, ...list}: Props<Row>) {
  const {data, keyExtractor} = list;
  const [shown, setShown] = useState(data);
  const [moved, setMoved] = useState(none);
  if (data !== shown) {
    setShown(data);
    const now = movedRows(shown.map(keyExtractor), data.map(keyExtractor));
    if (now.size) setMoved(now);
  }
  useEffect(() => {
    if (!moved.size) return;
    const timer = setTimeout(() => setMoved(none), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [moved]);
  return (
    <MovedRows value={moved}>
      <FlashList ref={ref} CellRendererComponent={Cell} {...list} />
    </MovedRows>
  );
}
