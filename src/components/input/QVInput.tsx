/*
 * Draws a text field whose text is worked out anew from `value` on each render. A key press goes
 * through `change` to the owner's onInput, and the field shows whatever value comes back. With
 * `masked`, useMaskedEdit makes the shown text and reads the edits; otherwise the value is shown
 * as it is. Focus is the main state here: it decides on the mark for a current value, the number
 * of digits, the prefix, the lower tooltip and the selection of a suggestion. The owner gets a
 * handle through onRef to focus, blur or scroll the field.
 */
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, TextInput, View, type TextInputChangeEvent} from 'react-native';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {bareField, selectText} from '#/platform/drawing/textField';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {fontScaling} from '../text/fontScaling';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {EyeButton} from './EyeButton';
import type {QVInputHandle, QVInputProps} from './inputProps';
import {isSameValue} from './shownValue';
import {useMaskedEdit} from './useMaskedEdit';
import {useSpokenField} from './useSpokenField';

/** The app's text field. It holds no text of its own: what its owner makes of a report is shown. */
export function QVInput({
  value,
  masked = false,
  inFull = false,
  keyboardType = 'numeric',
  field,
  index,
  onInput,
  onFocus,
  setCursorPosition,
  onInputLayout,
  onRef,
  placeholder = '',
  tooltip = '',
  onFocusTooltip = '',
  addLetter = '',
  onFocusPrefix = '',
  secure = false,
  isError = false,
  disabled = false,
  multiline = false,
  scrollable = false,
  autoFocus,
  delayedFocus,
  changeStyleOnFocus = false,
  showCurrentValueTooltip,
  defaultValue,
  currency,
  isSuggested = false,
  rightElement,
  noShadow,
  softShadow,
  selectionColor,
  inputTextStyle,
  style,
  ...passed
}: QVInputProps) {
  const {getColor, getStyle, lang} = useApp();
  // The outer box, which is measured to tell the owner where the field stands on the page.
  const box = useRef<View>(null);
  const input = useRef<TextInput>(null);
  // Stays null unless the field is scrollable and the layout runs from left to right, as the
  // ScrollView is drawn only then.
  const scroller = useRef<ScrollView>(null);
  const [isFocused, setFocused] = useState(false);
  // Matters only for a secure field: the entry is hidden until the eye sets this.
  const [isVisible, setVisible] = useState(false);

  // The value still equals the default one, and the owner wants that to be said.
  const isCurrent = Boolean(showCurrentValueTooltip) && isSameValue(value, defaultValue);
  // The words for a current value are put into the text of the input itself. They have to go on
  // focus, or the user would be editing them along with the number.
  const isMarked = isCurrent && !isFocused;
  // Called for unmasked fields too, since a hook can't be left out on some renders; `masked`
  // decides below whether its result is used.
  const number = useMaskedEdit({
    value,
    currency,
    isMarked,
    // Whoever edits a number sees all its digits: what isn't shown would be lost with the first key.
    inFull: isFocused || (inFull && !isCurrent),
    field: input,
  });
  // A missing value becomes an empty string, which keeps the input controlled. A value of 0 is
  // shown as "0".
  const text = masked ? number.text : String(value ?? '');
  const spoken = useSpokenField(tooltip || placeholder, isError);

  // Only reports. `field` and `index` go along so that one handler can serve several inputs.
  const change = (event: TextInputChangeEvent) => {
    const data = masked ? number.readChange(event, keyboardType === 'numeric') : event.nativeEvent.text;
    onInput?.({data, field, index});
  };
  const follow = (focused: boolean) => {
    setFocused(focused);
    onFocus?.(focused);
  };

  // Reads the newest text and isSuggested without making the effect below depend on them.
  const selectSuggested = useEffectEvent(() => {
    if (isSuggested) selectText(input.current, text.length);
  });
  // Is false for a field without a suggestion, so ordinary typing doesn't run the effect again.
  // While isSuggested holds, each new text is selected afresh, so the owner has to withdraw it
  // once the user's own typing is to be kept.
  const suggested = isSuggested && text;
  // As soon as all its digits stand there, and again when a newer value takes its place; the touch that gave the focus may
  // still place the caret after that.
  useLayoutEffect(() => {
    if (!isFocused) return;
    selectSuggested();
    const timer = setTimeout(() => selectSuggested(), 0);
    // Losing the focus or getting a newer text drops the second selection before it can act on an
    // outdated state.
    return () => clearTimeout(timer);
  }, [isFocused, suggested]);

  // A field that takes the focus while a screen slides in would make it jerk.
  const focus = () =>
    afterTransition(() => {
      // Waits a further 100 ms after the transition for owners that ask for a delayed focus.
      if (delayedFocus) setTimeout(() => input.current?.focus(), 100);
      else input.current?.focus();
    });
  // Runs once, on mounting. The handle stays usable afterwards because its functions reach the
  // input and the scroller through refs, though `focus` keeps the delayedFocus of the first
  // render.
  const start = useEffectEvent(() => {
    const handle: QVInputHandle = {
      autoFocus: focus,
      blurInput: () => input.current?.blur(),
      // The short wait lets text that was just set be laid out first, so that the end it scrolls
      // to is the new one.
      scrollInput: () => void setTimeout(() => scroller.current?.scrollToEnd(), 10),
    };
    // The owner has its handle before any automatic focus begins.
    onRef?.(handle);
    // Whatever `focus` returns is handed on through the effect, so React takes it as the cleanup
    // for unmounting.
    return autoFocus || delayedFocus ? focus() : undefined;
  });
  useEffect(() => start(), []);

  const reportPlace = () =>
    box.current?.measure((_x, _y, _width, _height, _pageX, pageY) => {
      // A position of 0 is not reported, nor is a missing one. Others are rounded down: 120.7
      // arrives as 120.
      if (pageY) onInputLayout?.(Math.floor(pageY));
    });

  const isRTL = utils.isRTL();
  // Also used for the added letter, so that it matches the text beside it. On iOS a font size of
  // 16 gives the input a line height of 19.2.
  const textStyle = getStyle(styles.text);
  // iPhones draw a text of a fixed line height too low in its field.
  const lineHeight = utils.getPlatform() === 'ios' ? {lineHeight: (textStyle.fontSize ?? 0) * 1.2} : null;
  const color = isError && {color: getColor('qvRed')};
  // Seen only during editing. It is a separate text beside the input and never becomes part of
  // what is reported; from right to left it is placed after the input instead of before it.
  const prefix =
    isFocused && onFocusPrefix ? <QVText style={getStyle(styles.prefix)}>{onFocusPrefix}</QVText> : null;
  // The order of the spreads counts: `passed` can replace the props above it, `spoken` wins over
  // `passed`, and the style comes last, so it can't be replaced by either. Within the style,
  // inputTextStyle even overrides the red of an error.
  const line = (
    <>
      {isRTL ? null : prefix}
      <TextInput
        ref={input}
        value={isMarked ? `${text} (${lang('notification.currentValue')})` : text}
        onChange={change}
        onFocus={() => follow(true)}
        onBlur={() => follow(false)}
        onSelectionChange={({nativeEvent}) => setCursorPosition?.(nativeEvent.selection)}
        keyboardType={keyboardType}
        placeholder={placeholder}
        placeholderTextColor={getColor('inputPlaceholder')}
        selectionColor={selectionColor ?? getColor('qvYellow')}
        secureTextEntry={secure && !isVisible}
        editable={!disabled}
        multiline={multiline}
        allowFontScaling={fontScaling.input ?? fontScaling.text}
        underlineColorAndroid="transparent"
        {...passed}
        {...spoken}
        style={[
          textStyle,
          bareField,
          lineHeight,
          {textAlign: isRTL ? 'right' : 'left'},
          multiline && getStyle(styles.severalLines),
          isMarked && [getStyle(styles.markedText), getStyle(styles.marked)],
          color,
          inputTextStyle,
        ]}
      />
      {isRTL ? prefix : null}
    </>
  );

  // A press anywhere on the box focuses the input, so its padding and tooltip serve as a target
  // too. Among the borders the red of an error comes after the yellow of the focus and therefore
  // wins when both apply.
  return (
    <ShadowContainer
      onRef={box}
      onPress={focus}
      activeOpacity={1}
      // The field itself is what a screen reader or the keyboard reaches.
      accessible={false}
      role="none"
      tabIndex={-1}
      onLayout={reportPlace}
      noShadow={noShadow}
      softShadow={softShadow}
      style={[
        getStyle(styles.box),
        multiline && getStyle(styles.top),
        style,
        changeStyleOnFocus && isFocused && {borderColor: getColor('qvYellow')},
        isError && {borderColor: getColor('qvRed')},
      ]}
    >
      {tooltip ? (
        <QVText numberOfLines={1} style={getStyle(styles.tooltip)}>
          {tooltip}
        </QVText>
      ) : null}
      <View style={[getStyle(styles.row), multiline && getStyle(styles.lines)]}>
        {addLetter ? (
          <QVText style={[textStyle, getStyle(styles.letter), isMarked && getStyle(styles.markedText)]}>
            {addLetter}
          </QVText>
        ) : null}
        {scrollable && !isRTL ? (
          <ScrollView
            ref={scroller}
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={layout.scrolled}
          >
            {line}
          </ScrollView>
        ) : (
          line
        )}
      </View>
      {isFocused && onFocusTooltip ? (
        <QVText numberOfLines={1} style={getStyle(styles.lowerTooltip)}>
          {onFocusTooltip}
        </QVText>
      ) : null}
      {secure ? <EyeButton isVisible={isVisible} onPress={() => setVisible(!isVisible)} /> : null}
      {rightElement}
    </ShadowContainer>
  );
}

/**
 * Lets a short text's input fill the whole width of the scroller; a longer one grows past it and
 * scrolls.
 */
const layout = StyleSheet.create({scrolled: {flexGrow: 1, alignItems: 'center'}});

/**
 * Common to the tooltip above the text and the smaller one below it, which overrides the font size
 * with 10.
 */
const label = {
  alignSelf: 'flex-start',
  fontSize: 12,
  lineHeight: 16,
  fontFamily: font(400),
  color: 'medium_light',
} as const;
/**
 * The box grows with its content from a least height of 32. With several lines the text starts at
 * the top and the row may shrink, which keeps a long text within the box's limits.
 */
const styles = styleTable({
  box: {
    flexGrow: 1,
    minHeight: 32,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: 'default_bg_dark',
  },
  top: {justifyContent: 'flex-start', paddingVertical: 12},
  tooltip: label,
  lowerTooltip: {...label, fontSize: 10, marginTop: -1},
  row: {flexDirection: 'row', alignItems: 'center', overflow: 'hidden'},
  // A text that is higher than its box scrolls there.
  lines: {flexShrink: 1, alignItems: 'stretch'},
  letter: {flexGrow: 0, marginEnd: 5},
  text: {
    flexGrow: 1,
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_white',
  },
  severalLines: {textAlignVertical: 'top'},
  // The number and what it is just fit.
  markedText: {fontSize: 16, lineHeight: 24, maxFontSize: 17},
  marked: {flexShrink: 0, width: '150%', opacity: 0.7},
  prefix: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'qvLight'},
});
