/*
 * Holds the two forms of a report: a list of reasons, and a text field for a problem the list
 * doesn't name. Both are controlled: the picked reason and the text live in NewsActionsModal, come
 * in as props and go back through callbacks. That is why they survive a change between the two
 * steps, which unmounts one form and mounts the other.
 */
import type {ReactNode} from 'react';
import {useWindowDimensions} from 'react-native';
import {SheetScrollView} from '#/components/frames/SheetScrollView';
import {QVInput} from '#/components/input/QVInput';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {nameOf, PROBLEM_LENGTH, type Reason} from './complaint';

/**
 * Generic, so that onPick hands back the caller's own kind of reason.
 */
type ReasonsProps<R> = {
  reasons: R[];
  /**
   * Null until something is picked. The button below stays enabled then, and it is the caller's
   * onNext that has to ignore the press.
   */
  picked: R | null;
  onPick: (reason: R) => void;
  onNext: () => void;
  /** Stands above the reasons and scrolls with them. */
  children?: ReactNode;
};

/** The reasons for a report, of which one is picked. */
export function ComplaintReasons<R extends Reason>({
  reasons,
  picked,
  onPick,
  onNext,
  children,
}: ReasonsProps<R>) {
  const {getStyle, lang} = useApp();
  // The list takes at most 60% of the window, 480 of 800 for example, and scrolls beyond that, so
  // the button under it stays in reach. The hook draws it anew when the window changes its size.
  const {height} = useWindowDimensions();
  return (
    <>
      <SheetScrollView
        style={[getStyle(styles.list), {maxHeight: height * 0.6}]}
        contentContainerStyle={getStyle(styles.chips)}
      >
        {children}
        {reasons.map(reason => {
          // Compared with ===, so a picked object has to come from this very list; an equal copy
          // would leave all chips unmarked.
          const isPicked = reason === picked;
          // The name serves as the key, so no two reasons may share one. A debounce of 0 lets a
          // quick second touch change the choice.
          return (
            <DebouncedTouchable
              key={nameOf(reason)}
              role="radio"
              aria-checked={isPicked}
              debounce={0}
              onPress={() => onPick(reason)}
              style={[getStyle(styles.chip), isPicked && getStyle(styles.pickedChip)]}
            >
              <QVText
                numberOfLines={2}
                style={[getStyle(styles.name), isPicked && getStyle(styles.pickedName)]}
              >
                {nameOf(reason)}
              </QVText>
            </DebouncedTouchable>
          );
        })}
      </SheetScrollView>
      <Button text={lang('onboardingC.next')} onPress={onNext} style={getStyle(styles.button)} />
    </>
  );
}

type OtherProps = {text: string; onText: (text: string) => void; onSend: () => void};

/** The description of a problem that is not in the list. */
export function OtherProblem({text, onText, onSend}: OtherProps) {
  // The field stops taking characters at the maximum, and the button stays disabled below the
  // minimum. A text of exactly the minimum length can be sent.
  const {getStyle, lang} = useApp();
  return (
    <>
      <QVInput
        multiline
        noShadow
        keyboardType="default"
        placeholder={lang('news.reportProblem.describe')}
        maxLength={PROBLEM_LENGTH.max}
        value={text}
        onInput={({data}) => onText(data)}
        inputTextStyle={getStyle(styles.text)}
        style={getStyle(styles.field)}
      />
      <Button
        text={lang('feedback.send')}
        disabled={text.length < PROBLEM_LENGTH.min}
        onPress={onSend}
        style={getStyle(styles.button)}
      />
    </>
  );
}

/**
 * With flexGrow at 0 a short list is only as high as its chips instead of stretching to its limit.
 */
const styles = styleTable({
  list: {marginTop: 24, flexGrow: 0},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  chip: {
    maxWidth: '100%',
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: 'light_medium',
  },
  pickedChip: {backgroundColor: 'dark_light', borderColor: 'dark_light'},
  name: {fontSize: 13, lineHeight: 18, fontFamily: font(500), color: 'dark_light'},
  pickedName: {color: 'white_dark'},
  button: {alignSelf: 'center', marginTop: 24},
  field: {flexGrow: 0, height: 219, marginTop: 24, borderWidth: 1, borderColor: 'light_medium'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400)},
});
