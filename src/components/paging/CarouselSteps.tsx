import {View, type ViewProps} from 'react-native';
import {useSpoken} from '../text/useSpoken';
import {forwardSign} from './useSideSwipe';

type Props = {
  index: number;
  count: number;
  /** Turns so many pages on. */
  onTurn: (pages: number) => void;
};

/** Turns the pages by screen reader and keyboard, which can't swipe. It lies unseen along the lower edge. */
export function CarouselSteps({index, count, onTurn}: Props) {
  const say = useSpoken();
  const keyboard = {
    tabIndex: 0,
    onKeyDown: ({key}: KeyboardEvent) => {
      const side = key === 'ArrowRight' ? 1 : key === 'ArrowLeft' ? -1 : 0;
      if (side) onTurn(-side * forwardSign());
    },
  } as ViewProps;
  return (
    <View
      accessible
      role="slider"
      aria-label={say('pages')}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={index + 1}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) => onTurn(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...keyboard}
      style={{position: 'absolute', bottom: 0, width: '100%', height: 2, pointerEvents: 'none'}}
    />
  );
}
