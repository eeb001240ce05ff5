import {View} from 'react-native';
import {adjustable} from '../controls/adjustable';
import {useSpoken} from '../text/useSpoken';

type Props = {
  index: number;
  count: number;
  /** Turns so many pages on. */
  onTurn: (pages: number) => void;
};

/** Turns the pages by screen reader and keyboard, which can't swipe. It lies unseen along the lower edge. */
export function CarouselSteps({index, count, onTurn}: Props) {
  const say = useSpoken();
  return (
    <View
      {...adjustable({
        label: say('pages'),
        least: 1,
        most: count,
        value: index + 1,
        text: `${index + 1} / ${count}`,
        steps: [say('nextPage'), say('previousPage')],
        onStep: onTurn,
      })}
      style={{position: 'absolute', bottom: 0, width: '100%', height: 2, pointerEvents: 'none'}}
    />
  );
}
