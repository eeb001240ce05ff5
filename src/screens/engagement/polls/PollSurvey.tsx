/*
 * Leads through a poll one question at a time. Picks and text go through useAnswers into the
 * store, while the place in the poll is held only here. The list of questions is worked out anew
 * from the answers at each render, so a pick can add or remove the questions that follow. The bar
 * turns to the next question, and on the last one it sends the vote.
 */
import {useEffect, useRef, useState} from 'react';
import {ScrollView} from 'react-native';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {pollsSendAnswersRequestAction} from '#/store/slices/polls';
import type {RouteParams} from '#/types/navigation';
import type {PollDetail, PollQuestion} from '#/types/polls';
import {utils} from '#/utils';
import {answersToSend, isAnswered, questionsAsked, withPick, withText} from './answering';
import {PollBar, ROOM_FOR_BAR} from './PollBar';
import {PollHead} from './PollHead';
import {PollProgress} from './PollProgress';
import {PollSlide} from './PollSlide';
import {useAnswers} from './useAnswers';

type Props = {poll: RouteParams['PollScreen']['item']; detail: PollDetail};

/** Until the keyboard has taken its room, in milliseconds. */
const KEYBOARD_RISE = 300;

/** Asks the questions of a poll one by one, and sends all answers at its end. */
export function PollSurvey({poll, detail}: Props) {
  const {lang} = useApp();
  const dispatch = useAppDispatch();
  // The bar is disabled meanwhile, so that a second tap does not send the vote again.
  const isSending = useAppSelector(({polls}) => polls.polls_send_answers_fetching);
  const isTyping = useAppSelector(({keyboard}) => keyboard.keyboard_visible);
  const [answers, change] = useAnswers(poll.id);
  const [place, setPlace] = useState(0);
  const scroll = useRef<ScrollView>(null);

  const questions = questionsAsked(detail, answers);
  const last = questions.length - 1;
  // Keeps the place inside a list that has become shorter: place 4 among three questions gives
  // index 2. With no questions the index is -1 and the question undefined, so neither slide nor
  // bar is drawn and the progress is 0.
  const index = Math.min(place, last);
  const question = questions.at(index);

  // Brings the end of the content into view above the keyboard. If the keyboard goes, or the
  // screen is left, before the time is up, the timer is dropped.
  useEffect(() => {
    if (!isTyping) return;
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), KEYBOARD_RISE);
    return () => clearTimeout(timer);
  }, [isTyping]);

  // Hands over a step instead of a finished value, so that it is applied to what the store holds
  // at that moment and not to the answers of the last render.
  const pick = (asked: PollQuestion, id: number) => change(now => withPick(asked, now, id));
  const type = (asked: PollQuestion, text: string) => change(now => withText(asked, now, text));
  // The ScrollView stays while the slides change, so without the jump the next question would open
  // at the old scroll position.
  const turnTo = (next: number) => {
    setPlace(next);
    scroll.current?.scrollTo({y: 0, animated: false});
  };
  // Only questions that are still asked are sent. If a new pick on question 1 has taken question
  // 31 away, the answer to 31 stays in the store but is not part of the vote.
  const vote = () => {
    const given = answersToSend(questions, answers);
    if (!given) {
      utils.informUser({type: 'neutral', message: lang('common.polls.incomplete')});
      return;
    }
    const data = {SurveyID: poll.id, Action: 'Vote', SurveyTitle: poll.title, Language: utils.getLang()};
    utils.eventReporter({analyticsEvent: 'SurveyAction', data});
    dispatch(pollsSendAnswersRequestAction({poll_id: poll.id, answers: given}));
  };

  // The sticky index 0 means the progress bar, so it has to stay the first child. With "handled" a
  // tap on an answer counts at once even while the keyboard is open.
  return (
    <>
      <ScrollView
        ref={scroll}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        stickyHeaderIndices={[0]}
        contentContainerStyle={{paddingBottom: ROOM_FOR_BAR}}
      >
        <PollProgress part={question ? (index + 1) / questions.length : 0} />
        <PollHead poll={poll} description={detail.survey?.description} isShort={index > 0} />
        {question ? (
          <PollSlide
            key={question.id}
            question={question}
            index={index}
            picks={answers.valuesById[question.id] ?? []}
            ownText={answers.customValuesById[question.id] ?? ''}
            onPick={pick}
            onType={type}
          />
        ) : null}
      </ScrollView>
      {question ? (
        <PollBar
          text={lang(index < last ? 'common.polls.next' : 'common.polls.doVote')}
          disabled={!isAnswered(question, answers) || isSending}
          onPress={index < last ? () => turnTo(index + 1) : vote}
          onBack={index ? () => turnTo(index - 1) : undefined}
        />
      ) : null}
    </>
  );
}
