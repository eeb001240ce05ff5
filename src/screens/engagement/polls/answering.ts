import type {PollAnswers, PollDetail, PollQuestion, UnfinishedPoll} from '#/types/polls';
import {utils} from '#/utils';

/** Stands among the picks of a question for the answer in the user's own words. */
export const OWN = -1;
const FEWEST_LETTERS = 3;

export const noAnswers: UnfinishedPoll = {valuesById: {}, customValuesById: {}};

export const takesOwnAnswer = ({type, selfAnswer}: PollQuestion) => Boolean(selfAnswer) || type === 'text';

const picksOf = ({id}: PollQuestion, {valuesById}: UnfinishedPoll) => valuesById[id] ?? [];

/** Each question, and right after it what is asked only because of its answer. */
function withFollowing(questions: PollQuestion[], isAnswer: (question: PollQuestion, id: number) => boolean) {
  const all = questions.flatMap(question => {
    const answer = question.answers.find(({id}) => isAnswer(question, id));
    return [question, ...(answer?.subQuestions ?? [])];
  });
  return utils.uniqueById(all);
}

/** What is asked, as the answers given so far have it. */
export const questionsAsked = ({survey}: PollDetail, answers: UnfinishedPoll) =>
  withFollowing(survey?.questions ?? [], (question, id) => {
    const picks = picksOf(question, answers);
    return picks.length === 1 && picks[0] === id;
  });

/** The questions that the user has answered by a pick; the server tells nothing of answers in own words. */
export function questionsAnswered({results}: PollDetail) {
  const isPicked = ({answers}: PollQuestion, id?: number) =>
    answers.some(answer => answer.checked && (id === undefined || answer.id === id));
  return withFollowing(results?.questions ?? [], isPicked).filter(question => isPicked(question));
}

export function isAnswered(question: PollQuestion, answers: UnfinishedPoll) {
  const picks = picksOf(question, answers);
  const text = answers.customValuesById[question.id] ?? '';
  return picks.includes(OWN) ? text.length >= FEWEST_LETTERS : picks.length > 0;
}

/** The answers after a tap on one of a question. A tap on the picked own answer empties it. */
export function withPick(question: PollQuestion, answers: UnfinishedPoll, tapped: number): UnfinishedPoll {
  const {id, answerType} = question;
  const before = picksOf(question, answers);
  const wasPicked = before.includes(tapped);
  const isOnlyOne = answerType === 'radio';
  const losesText = tapped === OWN ? wasPicked : isOnlyOne;
  const others = before.filter(pick => pick !== tapped);
  return {
    valuesById: {
      ...answers.valuesById,
      [id]: isOnlyOne ? [tapped] : wasPicked ? others : [...before, tapped],
    },
    customValuesById: losesText ? {...answers.customValuesById, [id]: null} : answers.customValuesById,
  };
}

/** The answers after the own one has been written on; writing picks it. */
export function withText(question: PollQuestion, answers: UnfinishedPoll, text: string): UnfinishedPoll {
  const written = {...answers, customValuesById: {...answers.customValuesById, [question.id]: text}};
  return text && !picksOf(question, answers).includes(OWN) ? withPick(question, written, OWN) : written;
}

/** What is sent; nothing while a question lacks its answer. */
export function answersToSend(questions: PollQuestion[], answers: UnfinishedPoll): PollAnswers | null {
  const all = questions.map(question => {
    const text = answers.customValuesById[question.id];
    return [
      question.id,
      [...picksOf(question, answers).filter(pick => pick !== OWN), ...(text ? [text] : [])],
    ];
  });
  return all.some(([, given]) => !(given as unknown[]).length) ? null : Object.fromEntries(all);
}

/** A share of the votes with three digits: 33.3%, 5.00%. */
export const shareText = (percent = 0) =>
  percent ? `${utils.toPlainDecimal(percent.toPrecision(3))}%` : '0%';
