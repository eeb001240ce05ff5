import {createContext, use, useEffect, useEffectEvent, useRef, type ReactNode} from 'react';
import {View, type ViewProps, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {announce} from '#/platform/device/screenReader';
import {useSpoken} from '../text/useSpoken';

const Moves = createContext<ViewProps>({});

/** What the button of a card needs, so that a screen reader can move the card up and down. */
export const useMoves = () => use(Moves);

/** Then a moved card stands in its new place; in milliseconds. */
const MOVE_TIME = 350;
/** What lies over the page's lower end, such as the tab bar. */
const seenWhole = {scrollMarginBottom: AppConstants.tabBarHeight + 16} as ViewStyle;

type Props = {
  itemKey: string;
  index: number;
  isLast: boolean;
  onMove: (key: string, by: 1 | -1) => void;
  children: ReactNode;
};

/** Around a card that can be dragged: who can't drag moves it by its actions, or by the arrow keys with Alt. */
export function Movable({itemKey, index, isLast, onMove, children}: Props) {
  const say = useSpoken();
  const isMoving = useRef(false);
  const move = (by: 1 | -1) => {
    isMoving.current = true;
    onMove(itemKey, by);
  };
  const tellPlace = useEffectEvent(() => {
    if (isMoving.current) announce(`${say('place')} ${index + 1}`);
    isMoving.current = false;
  });
  useEffect(() => tellPlace(), [index]);

  const up = {name: 'up', label: say('moveUp')};
  const down = {name: 'down', label: say('moveDown')};
  const moves = {
    accessibilityActions: [...(index ? [up] : []), ...(isLast ? [] : [down])],
    onAccessibilityAction: ({nativeEvent}) => move(nativeEvent.actionName === 'up' ? -1 : 1),
    'aria-keyshortcuts': 'Alt+ArrowUp Alt+ArrowDown',
  } as ViewProps;
  const keyboard = {
    onKeyDown(event: KeyboardEvent) {
      const by = event.key === 'ArrowUp' ? -1 : event.key === 'ArrowDown' ? 1 : 0;
      if (!by || !event.altKey) return;
      event.preventDefault();
      move(by);
      const card = event.currentTarget as HTMLElement;
      setTimeout(() => card.scrollIntoView({block: 'nearest'}), MOVE_TIME);
    },
  } as ViewProps;
  return (
    <Moves value={moves}>
      <View {...keyboard} style={seenWhole}>
        {children}
      </View>
    </Moves>
  );
}
