import {FlashList as RecyclingList} from '@shopify/flash-list';
import {useLayoutEffect, useRef} from 'react';
import {View, type ViewProps} from 'react-native';
import type * as phone from './flashList';

/**
 * The browser reports a view's size a moment late, to whoever listened when it was measured. For a row that has moved up
 * since, that listener stands for a place that the shorter list no longer has, and the list fails. So whoever listens by
 * then gets the report.
 */
export const RowFrame = ({onLayout, ...frame}: ViewProps) => {
  const listener = useRef(onLayout);
  useLayoutEffect(() => {
    listener.current = onLayout;
  }, [onLayout]);
  return <View {...frame} onLayout={event => listener.current?.(event)} />;
};

export const FlashList: typeof phone.FlashList = props => (
  <RecyclingList CellRendererComponent={RowFrame} {...props} />
);
