import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useWindowDimensions} from 'react-native';

/** Until the page has told its own: what has no height isn't laid out on every phone. */
const FIRST_HEIGHT = 100;
/** Pictures that load together change the height many times; in milliseconds. */
const PACE = 500;
/** Who tells no height by then is read in a window of its own; in milliseconds. */
const PATIENCE = 6000;
/** Of the screen's height. */
const WINDOW = 0.7;

type Options = {
  /** The page lies at its full height in something that scrolls. */
  isWhole: boolean;
  onReady: () => void;
  /** The text has grown at a place above its end. */
  onGrow?: (by: number, from: number) => void;
};

/** The height of an article's text. A change counts at once, and of those that follow quickly only the last one. */
export function usePageHeight({isWhole, onReady, onGrow}: Options) {
  const screen = useWindowDimensions();
  const [height, setHeight] = useState(FIRST_HEIGHT);
  const [isSilent, setSilent] = useState(false);
  const told = useRef(FIRST_HEIGHT);
  const growths = useRef<{by: number; from: number}[]>([]);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const take = () => {
    const taken = told.current;
    growths.current.splice(0).forEach(({by, from}) => onGrow?.(by, from));
    setHeight(taken);
    setSilent(false);
    onReady();
    pause.current = setTimeout(() => {
      pause.current = undefined;
      if (told.current !== taken) take();
    }, PACE);
  };
  const onHeight = (page: number, from?: number) => {
    if (from !== undefined) growths.current.push({by: page - told.current, from});
    told.current = page;
    if (!pause.current) take();
  };

  const giveUp = useEffectEvent(() => {
    if (!isWhole || height !== FIRST_HEIGHT) return;
    told.current = screen.height * WINDOW;
    setHeight(told.current);
    setSilent(true);
    onReady();
  });
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), PATIENCE);
    return () => {
      clearTimeout(timer);
      clearTimeout(pause.current);
    };
  }, []);

  return {height, isSilent, onHeight};
}
