import {useEffect, useEffectEvent, useLayoutEffect, useRef, type Ref} from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputChangeEvent,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {fontScaling} from '#/components/text/fontScaling';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {bareField, caretOf, keepsTaps, overText, setCaret, underField} from '#/platform/drawing/textField';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import type {WrittenRun} from './tagMarkup';

type Props = Pick<TextInputProps, 'aria-label' | 'maxLength' | 'autoCapitalize' | 'autoCorrect'> & {
  text: string;
  /** The same text, cut where tags begin and end. */
  runs?: WrittenRun[];
  placeholder?: string;
  isOpen: boolean;
  /** Takes the focus as soon as it is open. */
  isActive?: boolean;
  onActive?: () => void;
  /** Where the caret goes when something else than a key has changed the text. */
  caret?: number;
  onText: (text: string, caret: number) => void;
  /** Between the edge and the text. */
  padding?: number;
  textStyle: TextStyle;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
};

const LONGEST = 5000;

/** Gives an empty last line its height. */
const NO_WIDTH = '\u200B';

/** Drawn on its own: a key press draws only the tag that it changes. */
function Tag({text}: {text: string}) {
  const {getColor} = useApp();
  return (
    <QVText plain style={{color: getColor('qvBlue')}}>
      {text}
    </QVText>
  );
}

/**
 * A text that is written where it is read. Its drawn text stays and gives it its height; while it is open, the field lies
 * over it without colours of its own.
 */
export function WritingField({
  text,
  runs,
  placeholder,
  isOpen,
  isActive = false,
  onActive,
  caret,
  onText,
  padding = 0,
  textStyle,
  style,
  ref,
  ...passed
}: Props) {
  const {getColor} = useApp();
  const field = useRef<TextInput>(null);

  const begin = useEffectEvent(() => {
    // A tap has placed the caret already.
    if (field.current?.isFocused()) return;
    field.current?.focus();
    setCaret(field.current, text.length);
  });
  useEffect(() => {
    if (isOpen && isActive) begin();
  }, [isOpen, isActive]);
  useLayoutEffect(() => {
    if (caret !== undefined) setCaret(field.current, caret);
  }, [text, caret]);

  const change = (event: TextInputChangeEvent) => {
    const next = event.nativeEvent.text;
    const at = caretOf(event);
    // A text that came too long can still be shortened.
    if (next.length <= LONGEST || next.length < text.length) onText(next, at);
    // The old text comes back, and the caret goes where it was.
    else setCaret(field.current, at - next.length + text.length);
  };

  const shown = text || placeholder || '';
  const isLastLineEmpty = !shown || shown.endsWith('\n');
  return (
    <View ref={ref} style={[{padding}, style]}>
      <QVText
        plain
        aria-hidden={isOpen}
        style={[textStyle, leadingEdge(), underField, !text && {color: getColor('light_medium')}]}
      >
        {runs?.map((run, at) => (run.isTag ? <Tag key={at} text={run.text} /> : run.text))}
        {runs?.length ? null : shown}
        {isLastLineEmpty ? NO_WIDTH : null}
      </QVText>
      {isOpen ? (
        // On phones per cent of a padded view leave out its padding, and in browsers a field needs a size.
        <View style={StyleSheet.absoluteFill}>
          <TextInput
            ref={field}
            multiline
            scrollEnabled={false}
            value={text}
            onChange={change}
            onFocus={onActive}
            allowFontScaling={fontScaling.text}
            selectionColor={hex2rgba(getColor('qvYellow'), 70)}
            cursorColor={textStyle.color}
            underlineColorAndroid="transparent"
            aria-label={placeholder}
            {...passed}
            {...keepsTaps}
            style={[
              textStyle,
              bareField,
              {textAlign: utils.isRTL() ? 'right' : 'left', textAlignVertical: 'top'},
              overText(textStyle.color),
              {width: '100%', height: '100%', padding},
            ]}
          />
        </View>
      ) : null}
    </View>
  );
}
