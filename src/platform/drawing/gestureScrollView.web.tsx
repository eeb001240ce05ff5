import {useState} from 'react';
import {ScrollView, type ViewStyle} from 'react-native';
import type * as phone from './gestureScrollView';

/** The browser scrolls by itself: a gesture that stood for it would cancel every other one around the list. */
export const GestureScrollView: typeof phone.GestureScrollView = ({scroll: _scroll, ...props}) => {
  const [isAtTop, setAtTop] = useState(true);
  const {style, onScroll} = props;
  return (
    <ScrollView
      {...props}
      style={[style, isAtTop ? atTop : below]}
      onScroll={event => {
        setAtTop(event.nativeEvent.contentOffset.y <= 0);
        onScroll?.(event);
      }}
    />
  );
};

// A layer of its own: otherwise each step of a scroll paints the rows anew.
const layer = {willChange: 'transform'};
// The browser decides by itself which way a finger scrolls. At the top it may take only the way down the list.
const atTop = {...layer, touchAction: 'pan-down'} as ViewStyle;
const below = {...layer, touchAction: 'pan-y'} as ViewStyle;
