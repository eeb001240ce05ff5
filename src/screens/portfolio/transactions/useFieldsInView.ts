import {useEffect, useRef} from 'react';
import {Keyboard, useWindowDimensions, type ScrollView, type View} from 'react-native';
import {useSeenPart} from '#/components/layout/useSeenPart';

/** After a field has taken the focus; in milliseconds. */
const PAUSE = 100;
/** Until the keyboard has told its height. */
const USUAL_KEYBOARD = 250;
/** How much lower than the keyboard is high a field is to stand. */
const LOWER = 30;
/** The button that floats over the list's end. */
const BELOW = 76;

/** Scrolls a list of fields so that the one with the focus stands above the keyboard. */
export function useFieldsInView() {
  const scroller = useRef<ScrollView>(null);
  const keyboard = useRef(USUAL_KEYBOARD);
  const {height: window} = useWindowDimensions();
  const {seen, ...page} = useSeenPart();
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidShow', ({endCoordinates}) => {
      keyboard.current = endCoordinates?.height || keyboard.current;
    });
    return () => listener.remove();
  }, []);

  const showField = (field: View | null) =>
    void setTimeout(() => {
      field?.measureInWindow((_x, y, _width, height) => {
        // On a small phone that place would lie behind the keyboard.
        const lowest = window - keyboard.current - BELOW - height;
        const place = Math.min(keyboard.current + LOWER, lowest);
        scroller.current?.scrollTo({y: Math.max(0, seen.current.top + y - place), animated: true});
      });
    }, PAUSE);
  return {scroller, showField, ...page};
}
