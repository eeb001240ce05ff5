/*
 * Shows a given answer as a row that is pressed as a whole, by touch or through pressBySpace.
 * Whether it is picked is decided by the parent, which gets onPress and sends back isPicked.
 */
import {pressBySpace} from '#/components/controls/pressBySpace';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PollQuestion} from '#/types/polls';
import {CheckMark} from './CheckMark';
import {rowStyles} from './rowStyles';

type Props = {
  title: string;
  /**
   * "radio" gives the radio role and a round mark. Other types give the checkbox role, with a
   * squarish mark except for "text", which has none.
   */
  answerType: PollQuestion['answerType'];
  isPicked: boolean;
  /**
   * The row sets debounce to 0, so that quick changes of mind aren't held back.
   */
  onPress: () => void;
};

/** An answer that can be picked. */
export function AnswerRow({title, answerType, isPicked, onPress}: Props) {
  const {getStyle} = useApp();
  return (
    <DebouncedTouchable
      role={answerType === 'radio' ? 'radio' : 'checkbox'}
      aria-checked={isPicked}
      debounce={0}
      activeOpacity={0.6}
      onPress={onPress}
      {...pressBySpace(onPress)}
      style={[getStyle(rowStyles.row), getStyle(styles.row)]}
    >
      <QVText numberOfLines={10} style={[getStyle(rowStyles.title), writtenLike(title)]}>
        {title}
      </QVText>
      {answerType === 'text' ? null : <CheckMark checked={isPicked} isCheckBox={answerType !== 'radio'} />}
    </DebouncedTouchable>
  );
}

const styles = styleTable({row: {padding: 12}});
