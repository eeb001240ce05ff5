/*
 * Draws one outer text whose plain runs are bare strings and whose highlighted runs are nested
 * texts. The text is cut by splitRuns first; then the tags left in a highlighted run decide
 * whether it becomes bold, a link or a search match in the caller's style.
 */
import type {ReactNode} from 'react';
import {Text, View, type StyleProp, type TextProps, type TextStyle} from 'react-native';
import {arabicMark} from '#/platform/drawing/arabicMark';
import {openLink} from '#/platform/exchange/links';
import {font, type ThemeKey} from '#/theme/theme';
import {useApp} from '../useApp';
import {fontScaling} from './fontScaling';
import {cleanRun, isBold, isLink, linkAddress, splitRuns, type SearchWord} from './markup';

type Props = TextProps & {
  textToHighlight: string;
  searchWords: SearchWord[];
  /** Taken out of highlighted runs, the first occurrence of each. */
  cleanups?: SearchWord[];
  highlightStyle?: StyleProp<TextStyle>;
  /** Called before a link is opened. */
  linkCallback?: () => void;
  linkColor?: ThemeKey;
  /** Drawn before the text. */
  precedingElement?: ReactNode;
};

/**
 * Looks at a single style object; a list of styles counts as no display face.
 */
const isDisplayFace = (style: StyleProp<TextStyle>) =>
  Boolean(style) && !Array.isArray(style) && String((style as TextStyle).fontFamily).includes('Oswald');

/** A text with the runs highlighted that the search words find; draws bold runs and links too. */
export function Highlighter({
  textToHighlight,
  searchWords,
  cleanups = [],
  highlightStyle,
  linkCallback,
  linkColor = 'qvBlue',
  precedingElement,
  ...rest
}: Props) {
  const {getColor} = useApp();

  // The kind is read from the raw run, since cleaning takes out the very tags that tell it. Bold
  // is asked first, so a run with both kinds of tags is drawn bold and gets no press of its own.
  const drawHighlighted = (run: string, key: number) => {
    const text = cleanRun(run, cleanups);
    if (isBold(run)) {
      return (
        <Text key={key} suppressHighlighting style={{fontFamily: font(700, isDisplayFace(rest.style))}}>
          {text}
        </Text>
      );
    }
    if (isLink(run)) {
      // Undefined if the run has a closing tag but no address; it is then drawn as a link without
      // a press, so follow can count on an address.
      const address = linkAddress(run);
      const follow = () => {
        linkCallback?.();
        openLink(address!);
      };
      return (
        <Text
          key={key}
          suppressHighlighting
          role="link"
          style={{color: getColor(linkColor), textDecorationLine: 'underline'}}
          onPress={address ? follow : undefined}
        >
          {text}
        </Text>
      );
    }
    return (
      <Text key={key} suppressHighlighting style={highlightStyle}>
        {text}
      </Text>
    );
  };

  // Goes before the text and again behind each line break, as every line finds its direction by
  // itself. It is put in before the cutting, so the runs already contain it.
  const mark = arabicMark(rest.style);
  return (
    <Text allowFontScaling={fontScaling.text} {...rest}>
      {mark}
      {precedingElement}
      {precedingElement ? <View style={{width: 4}} /> : null}
      {splitRuns(textToHighlight.replaceAll('\n', `\n${mark}`), searchWords).map(
        ({text, highlighted}, index) => (highlighted ? drawHighlighted(text, index) : text),
      )}
    </Text>
  );
}
