import {useLayoutEffect, useRef} from 'react';
import type {FittingProps} from './fitting';

/** A text is drawn at least this large, as a part of its size, like on phones. */
const SMALLEST = 0.5;
const STEP = 0.05;

/** Shrinks the words of a text until they fit into it. */
export function Fitting({children, lines}: FittingProps) {
  const words = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const inner = words.current!;
    const text = inner.parentElement!;
    const fits = () =>
      lines === 1 ? text.scrollWidth <= text.clientWidth : inner.getClientRects().length <= lines;
    const fit = () => {
      for (let size = 1; size >= SMALLEST; size -= STEP) {
        inner.style.fontSize = `${size}em`;
        if (fits()) return;
      }
    };
    fit();
    const watcher = new ResizeObserver(fit);
    watcher.observe(text);
    return () => watcher.disconnect();
  }, [children, lines]);
  return <span ref={words}>{children}</span>;
}
