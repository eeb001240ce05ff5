/*
 * Hands the caller a `write` that sets the drawn element's text directly, so no render is needed
 * for a change.
 */
import {useImperativeHandle, useRef} from 'react';
import {Text} from 'react-native';
import type * as phone from './liveText';

export const LiveText: typeof phone.LiveText = ({ref, style}) => {
  const line = useRef<Text>(null);
  useImperativeHandle(
    ref,
    () => ({
      write(text) {
        (line.current as unknown as HTMLElement).textContent = text;
      },
    }),
    [],
  );
  // Without children, a later render has no text to put over the written one.
  return <Text ref={line} numberOfLines={1} style={style} />;
};
