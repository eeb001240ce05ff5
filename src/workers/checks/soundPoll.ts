import type {PollAnswer, PollDetail, PollQuestion} from '#/types/polls';
import {recordsOf} from './recordOf';

/** Questions in the form in which they are drawn: one in own words may come without answers, a share as a text. */
const soundQuestions = (questions: PollQuestion[] | null | undefined): PollQuestion[] =>
  recordsOf(questions).map(question => ({
    ...question,
    title: question.title ?? '',
    answers: recordsOf(question.answers).map(soundAnswer),
  }));

const soundAnswer = (answer: PollAnswer): PollAnswer => ({
  ...answer,
  title: answer.title ?? '',
  percent: Number(answer.percent) || 0,
  subQuestions: soundQuestions(answer.subQuestions),
});

/** A poll without its damaged questions and answers. */
export const soundPoll = ({survey, results}: PollDetail): PollDetail =>
  results
    ? {results: {...results, questions: soundQuestions(results.questions)}}
    : {survey: {...survey, questions: soundQuestions(survey.questions)}};
