import {useRef, useState} from 'react';

type Drag = {key: string};

/**
 * Lets the page scroll along with what is dragged. The grid looks at each frame whether it has to, from its first drawing
 * on and also below other screens: so it gets this for the time of a drag only.
 */
export function useScrollAlong<Drop extends Drag>(
  onDragStart: (drag: Drag) => void,
  onDragEnd: (drop: Drop) => void,
) {
  const [dragged, setDragged] = useState<string | null>(null);
  /** The drags that were told to begin, less those that were told to end. */
  const running = useRef(0);
  return {
    autoScrollEnabled: dragged !== null,
    onDragStart(drag: Drag) {
      running.current += 1;
      // Of what is let go in the moment in which it is lifted, the grid tells the end first: nothing would end it again.
      if (running.current < 1) return;
      setDragged(drag.key);
      onDragStart(drag);
    },
    onDragEnd(drop: Drop) {
      running.current -= 1;
      onDragEnd(drop);
    },
    // The next drag may have begun before this one has come to rest.
    onActiveItemDropped: ({key}: Drag) => setDragged(now => (now === key ? null : now)),
  };
}
