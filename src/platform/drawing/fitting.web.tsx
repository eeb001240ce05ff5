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
    // A line of Arabic words and figures has several parts.
    const countLines = () => new Set(Array.from(inner.getClientRects(), ({top}) => Math.round(top))).size;
    const fits = () => (lines === 1 ? text.scrollWidth <= text.clientWidth : countLines() <= lines);
    const fit = () => {
      // The compared widths are rounded: with a pixel to spare no text is cut that seems to fit.
      inner.style.paddingInlineEnd = '1px';
      let size = 1;
      inner.style.fontSize = '1em';
      while (!fits() && size > SMALLEST) {
        size -= STEP;
        inner.style.fontSize = `${size}em`;
      }
      inner.style.paddingInlineEnd = '';
    };
    fit();
    const watcher = new ResizeObserver(fit);
    watcher.observe(text);
    return () => watcher.disconnect();
  }, [children, lines]);
  return <span ref={words}>{children}</span>;
}
