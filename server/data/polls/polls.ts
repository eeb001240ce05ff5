/*
 * Serves polls by joining three sources: the forms here, the translated texts and the answers
 * people have sent, which are kept in the world's data. Forms and texts are matched by place, so
 * both lists need the same order, and a poll's id is its place plus one. Sending answers stores
 * them under poll and person; asking for the poll afterwards gives results instead of the survey.
 */
import type {PollAnswers, PollDetail, PollItem, PollQuestion} from '#/types/polls';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {pollTexts} from './texts';

type Form = Pick<PollQuestion, 'answerType' | 'type' | 'selfAnswer'> & {
  /** Asked only after an answer of another question: by the places of both. */
  after?: {question: number; answer: number};
};

/** How each poll asks, and where its card stands in the lists of news. */
const forms: {positions: number[]; questions: Form[]; hiddenResults?: boolean}[] = [
  {
    positions: [4, 15],
    questions: [
      {answerType: 'radio'},
      {answerType: 'radio', after: {question: 0, answer: 0}},
      {answerType: 'checkbox', selfAnswer: true},
      {answerType: 'text', type: 'text'},
    ],
  },
  {positions: [9], questions: [{answerType: 'radio'}]},
  {positions: [20], questions: [{answerType: 'radio'}], hiddenResults: true},
];

/** The app invites to the first poll of the list. */
const BANNER = 2;

/**
 * Poll 1, third question (place 2) gives 103, and its first answer gives 10301. The ids stay
 * distinct as long as a poll has fewer than 100 questions and a question fewer than 100 answers.
 */
const questionId = (pollId: number, question: number) => pollId * 100 + question + 1;
const answerId = (pollId: number, question: number, answer: number) =>
  questionId(pollId, question) * 100 + answer + 1;

const textsIn = (language: string) => pollTexts[language] ?? pollTexts.en;

/**
 * Ids are given before sorting, so they still point to the right texts and forms. The sort only
 * lifts the banner poll: 2, 1, 3.
 */
export const pollItems = (host: string, language: string): PollItem[] =>
  textsIn(language)
    .map(({title, description}, at) => ({
      id: at + 1,
      title,
      description,
      image: `${host}/pictures/polls/${at + 1}.jpg`,
      positions: forms[at].positions,
    }))
    .sort((a, b) => Number(b.id === BANNER) - Number(a.id === BANNER));

/** What people have answered, by "poll person". */
const makeAnswers = () => new Map<string, PollAnswers>();

/** The share of an answer among the crowd and those who answered here. */
function votesFor(world: World, pollId: number, question: number, answer: number) {
  const id = answerId(pollId, question, answer);
  // The space after the poll id keeps poll 1 from also matching the keys of poll 10.
  const real = [...world.data(makeAnswers)].filter(
    ([key, answers]) =>
      key.startsWith(`${pollId} `) && Object.values(answers).flat().map(Number).includes(id),
  );
  return 20 + Math.floor(world.random(`votes ${id}`)() * 400) + real.length;
}

function questionsOf(world: World, pollId: number, language: string, picked?: PollAnswers): PollQuestion[] {
  const {questions} = forms[pollId - 1];
  const texts = textsIn(language)[pollId - 1].questions;
  const build = (at: number): PollQuestion => {
    // Takes out the condition, which serves only to nest questions and is not sent.
    const {after: _, ...form} = questions[at];
    const [title, ...answers] = texts[at];
    const id = questionId(pollId, at);
    const own = (picked?.[id] ?? []).map(String);
    const votes = answers.map((_answer, answer) => votesFor(world, pollId, at, answer));
    const all = votes.reduce((a, b) => a + b, 0);
    return {
      ...form,
      id,
      title,
      answers: answers.map((text, answer) => {
        // Follow-up questions are built inside the answer that leads to them, by recursion, so the
        // conditions must not form a circle.
        const follow = questions.flatMap(({after}, next) =>
          after?.question === at && after.answer === answer ? [build(next)] : [],
        );
        return {
          id: answerId(pollId, at, answer),
          title: text,
          subQuestions: follow,
          ...(picked && {
            checked: own.includes(String(answerId(pollId, at, answer))),
            percent: (100 * votes[answer]) / all,
          }),
        };
      }),
    };
  };
  return questions.flatMap(({after}, at) => (after ? [] : [build(at)]));
}

/** A poll's questions, or, for somebody who has answered, its results. */
export function pollDetail(world: World, pollId: number, language: string, person: string): PollDetail {
  const texts = textsIn(language)[pollId - 1];
  if (!texts) throw new Refusal(404, 'error.not_found');
  const {description} = texts;
  const isAnswered = pollId === BANNER && world.isBannerPollAnswered;
  // An empty object still counts as answered: it yields results with nothing checked, while
  // undefined yields the survey.
  const picked = world.data(makeAnswers).get(`${pollId} ${person}`) ?? (isAnswered ? {} : undefined);
  const questions = questionsOf(world, pollId, language, picked);
  return picked
    ? {results: {description, questions, hiddenResults: Boolean(forms[pollId - 1].hiddenResults)}}
    : {survey: {description, questions}};
}

export function answerPoll(world: World, pollId: number, person: string, answers: PollAnswers) {
  if (!forms[pollId - 1]) throw new Refusal(404, 'error.not_found');
  if (!Object.keys(answers ?? {}).length) throw new Refusal(400, 'error.empty');
  // Answering again replaces the person's earlier answers, so nobody is counted twice.
  world.data(makeAnswers).set(`${pollId} ${person}`, answers);
}
