import {useEffect, useRef} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useApp} from '#/components/useApp';

type Props = {
  /** Of what flies off. */
  size?: number;
  adjustX?: number;
  adjustY?: number;
  /** Waits until the place stands still. */
  withDelay?: boolean;
  style?: StyleProp<ViewStyle>;
};

const SETTLING = 150;

/** Starts the flight of the game's points from the place where it is drawn. */
export function OnScreenPosMeasurer({size = 20, adjustX = 0, adjustY = 0, withDelay = true, style}: Props) {
  const {open} = useApp();
  const view = useRef<View>(null);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  const measure = () =>
    view.current?.measure((_x, _y, _width, _height, pageX, pageY) =>
      open({type: 'farming_increase', value: {size, pageX: pageX + adjustX, pageY: pageY + adjustY}}),
    );
  const wait = () => {
    clearTimeout(waiting.current);
    waiting.current = setTimeout(measure, withDelay ? SETTLING : 0);
  };
  return <View ref={view} onLayout={wait} style={[styles.place, style]} />;
}

const styles = StyleSheet.create({
  place: {position: 'absolute', width: '100%', alignSelf: 'center', pointerEvents: 'none'},
});
