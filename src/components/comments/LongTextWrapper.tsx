/*
 * Shows a short text as it is and folds a long one. A quick estimate by length sorts out texts
 * that need no measuring; for others the cut text and an invisible full copy report their heights,
 * and the link appears when they differ. Whether the text is open belongs to the caller: a tap
 * only calls onToggle and waits for a new isOpen.
 */
import {useState} from 'react';
import {View, type LayoutChangeEvent, type StyleProp, type TextStyle} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  children: string;
  /** The whole text is shown. Who draws a list remembers it for each text. */
  isOpen: boolean;
  onToggle: () => void;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
};

/** No line on any phone holds fewer characters. */
const SHORTEST_LINE = 8;
/**
 * With 10 lines, 80 characters without a line break pass as short; 81 characters, or 11 lines of
 * one letter, are measured.
 */
const mayExceed = (text: string, lines: number) =>
  text.length > lines * SHORTEST_LINE || text.split('\n').length > lines;

/** A text that people wrote; of a long one the beginning, with a link to the rest. */
export function LongTextWrapper({children, isOpen, onToggle, numberOfLines = 10, style, linkStyle}: Props) {
  const {getStyle, lang} = useApp();
  // Both heights are 0 until the first layout, so a folded text starts without its link. Ten lines
  // of 20 give a cut of 200: a whole of 220 brings the link, one of 201 doesn't.
  const [cut, setCut] = useState(0);
  const [whole, setWhole] = useState(0);
  const [wasToggled, setToggled] = useState(false);
  const text = {plain: true, selectable: true, style};
  // This return has to stay below the hooks, as the same instance may get a longer text later.
  if (!mayExceed(children, numberOfLines)) return <QVText {...text}>{children}</QVText>;

  const heightTo = (set: (height: number) => void) => (event: LayoutChangeEvent) =>
    set(event.nativeEvent.layout.height);
  // The new isOpen changes the view's key and mounts it anew, and by then wasToggled lets it fade
  // in. Views that were never toggled appear at once.
  const toggle = () => {
    setToggled(true);
    onToggle();
  };
  return (
    <Animated.View key={String(isOpen)} entering={wasToggled ? FadeIn : undefined}>
      {isOpen ? (
        <QVText {...text}>{children}</QVText>
      ) : (
        <>
          <QVText {...text} numberOfLines={numberOfLines} onLayout={heightTo(setCut)}>
            {children}
          </QVText>
          <View aria-hidden style={getStyle(styles.measured)}>
            <QVText
              {...text}
              selectable={false}
              style={[style, getStyle(styles.whole)]}
              onLayout={heightTo(setWhole)}
            >
              {children}
            </QVText>
          </View>
        </>
      )}
      {isOpen || whole > cut + 1 ? (
        <QVText role="button" onPress={toggle} style={[getStyle(styles.link), linkStyle]}>
          {lang(isOpen ? 'comments.hideMore' : 'comments.showMore')}
        </QVText>
      ) : null}
    </Animated.View>
  );
}

const styles = styleTable({
  // It ends with the shown part: whatever stood out would lengthen the list.
  measured: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: '100%',
    overflow: 'hidden',
    opacity: 0,
    pointerEvents: 'none',
    userSelect: 'none',
  },
  whole: {flexShrink: 0},
  link: {
    alignSelf: 'flex-start',
    paddingVertical: 4,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(500),
    color: 'qvBlue',
  },
});
