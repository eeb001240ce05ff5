/*
 * Draws one question in two forms: with rows to pick from before the vote, and with rows of shares
 * after it. Both lay their rows into the same numbered frame and add a last row where the question
 * takes an answer in own words. Nothing is held here: picks and text come in as props, and each
 * tap or keystroke goes out through the callbacks with its question.
 */
import isEqual from 'fast-deep-equal/react';
import {memo, type ReactNode} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PollQuestion} from '#/types/polls';
import {OWN, takesOwnAnswer} from './answering';
import {AnswerRow} from './AnswerRow';
import {OwnAnswerRow} from './OwnAnswerRow';
import {ResultRow} from './ResultRow';

type Props = {
  question: PollQuestion;
  /** Its place among the questions. */
  index: number;
  /**
   * Ids of the picked answers, with OWN among them while the own answer is picked. The memo
   * compares by content, so a new array with the same ids does not count as a change.
   */
  picks: number[];
  ownText: string;
  /**
   * A tap on the own answer comes through here too, with OWN as its id. Functions are equal to the
   * memo only when they are the same one.
   */
  onPick: (question: PollQuestion, answer: number) => void;
  onType: (question: PollQuestion, text: string) => void;
};

/** One question with the answers to pick from. */
export const PollSlide = memo(function PollSlide({question, index, picks, ownText, onPick, onType}: Props) {
  const {answerType, answers} = question;
  return (
    <Question question={question} index={index}>
      {answers.map(({id, title}) => (
        <AnswerRow
          key={id}
          title={title}
          answerType={answerType}
          isPicked={picks.includes(id)}
          onPress={() => onPick(question, id)}
        />
      ))}
      {takesOwnAnswer(question) ? (
        <OwnAnswerRow
          answerType={answerType}
          isPicked={picks.includes(OWN)}
          text={ownText}
          onPress={() => onPick(question, OWN)}
          onType={text => onType(question, text)}
        />
      ) : null}
    </Question>
  );
}, isEqual);

/** One question with how all have answered it. */
export function PollResultSlide({question, index}: Pick<Props, 'question' | 'index'>) {
  // Own answers have no share to show, so their row is given no percent and reads 0%.
  const {lang} = useApp();
  return (
    <Question question={question} index={index}>
      {question.answers.map(answer => (
        <ResultRow key={answer.id} {...answer} />
      ))}
      {takesOwnAnswer(question) ? <ResultRow title={lang('common.polls.custom')} /> : null}
    </Question>
  );
}

/**
 * The index counts from zero, so the first question is headed "1. ".
 */
function Question({question, index, children}: Pick<Props, 'question' | 'index'> & {children: ReactNode}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.question)}>
      <QVText role="heading" style={[getStyle(styles.title), writtenLike(question.title)]}>
        {`${index + 1}. ${question.title}`}
      </QVText>
      {children}
    </View>
  );
}

const styles = styleTable({
  question: {marginTop: 24, paddingHorizontal: 16},
  title: {fontSize: 18, lineHeight: 24, fontFamily: font(600), color: 'dark_white', marginBottom: 12},
});
