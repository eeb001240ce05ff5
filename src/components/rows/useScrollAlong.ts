import {useState} from 'react';

type Drag = {key: string};

/**
 * Lets the page scroll along with what is dragged. The grid looks at each frame whether it has to, from its first drawing
 * on and also below other screens: so it gets this for the time of a drag only.
 */
export function useScrollAlong(onDragStart: (drag: Drag) => void) {
  const [dragged, setDragged] = useState<string | null>(null);
  return {
    autoScrollEnabled: dragged !== null,
    onDragStart(drag: Drag) {
      setDragged(drag.key);
      onDragStart(drag);
    },
    // The next drag may have begun before this one has come to rest.
    onActiveItemDropped: ({key}: Drag) => setDragged(now => (now === key ? null : now)),
  };
}
