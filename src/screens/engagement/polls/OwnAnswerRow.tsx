import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {pressBySpace} from '#/components/controls/pressBySpace';
import type {QVInputHandle} from '#/components/input/inputProps';
import {QVInput} from '#/components/input/QVInput';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PollQuestion} from '#/types/polls';
import {CheckMark} from './CheckMark';
import {rowStyles} from './rowStyles';

type Props = {
  answerType: PollQuestion['answerType'];
  isPicked: boolean;
  text: string;
  onPress: () => void;
  onType: (text: string) => void;
};

const MOST_LETTERS = 150;
/** The mark is 24 wide; a finger needs 44. */
const REACH = 10;

/** An answer in the user's own words. */
export function OwnAnswerRow({answerType, isPicked, text, onPress, onType}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const input = useRef<QVInputHandle>(null);
  useEffect(() => {
    if (!isPicked) input.current?.blurInput();
  }, [isPicked]);

  const isOnlyText = answerType === 'text';
  const placeholder = lang('common.polls.custom');
  return (
    <View style={getStyle(rowStyles.row)}>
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
          hitSlop={REACH}
          onPress={onPress}
          {...pressBySpace(onPress)}
          style={{marginEnd: 12}}
        >
          <Reach by={REACH} />
          <CheckMark checked={isPicked} isCheckBox={answerType !== 'radio'} />
        </DebouncedTouchable>
      )}
    </View>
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
