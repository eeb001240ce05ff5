/*
 * Combines a text field with a mark for picking, so that an answer can be both written and chosen.
 * Text and picked state belong to the parent: onType and onPress report changes, and the new props
 * come back down. The component itself holds only a handle to the field, to take the focus away.
 */
import {useEffect, useRef} from 'react';
import {Pressable} from 'react-native';
import {pressBySpace} from '#/components/controls/pressBySpace';
import type {QVInputHandle} from '#/components/input/inputProps';
import {QVInput} from '#/components/input/QVInput';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PollQuestion} from '#/types/polls';
import {CheckMark} from './CheckMark';
import {rowStyles} from './rowStyles';

type Props = {
  answerType: PollQuestion['answerType'];
  isPicked: boolean;
  /**
   * The field is controlled, so the parent has to store what onType reports and pass it back here,
   * or the typing won't last.
   */
  text: string;
  onPress: () => void;
  onType: (text: string) => void;
};

const MOST_LETTERS = 150;

/** An answer in the user's own words. All of the row picks it but the field, which is only written in. */
export function OwnAnswerRow({answerType, isPicked, text, onPress, onType}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const input = useRef<QVInputHandle>(null);
  // When the answer is no longer picked, say because another one was, the field gives up the focus
  // so that typing doesn't go on in it. The text stays. Becoming picked doesn't focus the field,
  // and the first run, on mounting, finds nothing to blur unless it has the focus already.
  useEffect(() => {
    if (!isPicked) input.current?.blurInput();
  }, [isPicked]);

  // For such a question the writing is the whole answer: there is no mark, and the field is at
  // least 100 high instead of 48.
  const isOnlyText = answerType === 'text';
  // Serves also as the spoken name of the mark, which has no text of its own.
  const placeholder = lang('common.polls.custom');
  return (
    // The mark is what a screen reader or the keyboard reaches.
    <Pressable
      accessible={false}
      role="none"
      tabIndex={-1}
      onPress={onPress}
      style={[getStyle(rowStyles.row), {cursor: 'auto'}]}
    >
      <QVInput
        noShadow
        multiline
        keyboardType="default"
        maxLength={MOST_LETTERS}
        placeholder={placeholder}
        placeholderTextColor={getColor('qvDarker_white')}
        value={text}
        onInput={({data}) => onType(data)}
        onRef={handle => void (input.current = handle)}
        inputTextStyle={getStyle(rowStyles.title)}
        style={[getStyle(styles.field), isOnlyText && {minHeight: 100}]}
      />
      {isOnlyText ? null : (
        <DebouncedTouchable
          role={answerType === 'radio' ? 'radio' : 'checkbox'}
          aria-checked={isPicked}
          aria-label={placeholder}
          debounce={0}
          onPress={onPress}
          {...pressBySpace(onPress)}
          style={{marginEnd: 12}}
        >
          <CheckMark checked={isPicked} isCheckBox={answerType !== 'radio'} />
        </DebouncedTouchable>
      )}
    </Pressable>
  );
}

const styles = styleTable({
  field: {
    flexShrink: 1,
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 14,
    borderRadius: 8,
    backgroundColor: 'transparent',
  },
});
