/*
 * Checks the rules of answering on one small survey: which questions are asked or shown, how taps
 * and typing change the answers, when a question counts as answered, what is sent and how shares
 * are written. The functions are pure, so each case hands in plain data and compares what comes
 * back.
 */
import type {PollQuestion} from '#/types/polls';
import {
  answersToSend,
  isAnswered,
  noAnswers,
  OWN,
  questionsAnswered,
  questionsAsked,
  shareText,
  withPick,
  withText,
} from './answering';

const question = (id: number, fields: Partial<PollQuestion> = {}): PollQuestion => ({
  id,
  title: `Question ${id}`,
  answerType: 'radio',
  answers: [],
  ...fields,
});
const answer = (id: number, fields = {}) => ({id, title: `Answer ${id}`, ...fields});

/**
 * Its own follow-up 99 lies two levels down. Only one level is ever opened, so 99 must not turn up
 * in any list.
 */
const deeper = question(31, {answers: [answer(311, {subQuestions: [question(99)]})]});
/**
 * Question 3 hangs under answer 11 and also stands in the survey itself, which tests that it is
 * asked once, at its first place.
 */
const first = question(1, {answers: [answer(11, {subQuestions: [deeper, question(3)]}), answer(12)]});
const several = question(2, {
  answerType: 'checkbox',
  selfAnswer: true,
  answers: [answer(21, {subQuestions: [question(22)]}), answer(23)],
});
const survey = {description: '', questions: [first, several, question(3)]};

// Columns are the name, the picks by question id and the expected ids in order. With {1: [11]} the
// raw list is 1, 31, 3, 2, 3, and dropping the repeated 3 leaves 1, 31, 3, 2. For question 2 a
// follow-up needs exactly one pick, and OWN counts as one.
test.each<[string, Record<number, number[]>, number[]]>([
  ['nothing picked', {}, [1, 2, 3]],
  ['a pick brings its questions, and one of them no second time', {1: [11]}, [1, 31, 3, 2]],
  ['but not the questions of those', {1: [11], 31: [311]}, [1, 31, 3, 2]],
  ['another pick takes them away', {1: [12], 31: [311]}, [1, 2, 3]],
  ['the only pick of several', {2: [21]}, [1, 2, 22, 3]],
  ['one pick of several', {2: [21, 23]}, [1, 2, 3]],
  ['a pick beside own words', {2: [21, OWN]}, [1, 2, 3]],
])('the questions: %s', (_, valuesById, expected) =>
  expect(questionsAsked({survey}, {...noAnswers, valuesById}).map(({id}) => id)).toEqual(expected),
);

test('the results leave out what the user was not asked or has answered in own words', () => {
  // Answer 12 is checked, so the list is first 1, 31, 32, 2. Then 32 falls out as none of its
  // answers is checked, and 2 because it has only own words, which leaves 1 and 31.
  const follow = question(31, {answers: [answer(311, {checked: true})]});
  const other = question(32, {answers: [answer(321)]});
  const questions = [
    question(1, {
      answers: [
        answer(11, {subQuestions: [other]}),
        answer(12, {checked: true, subQuestions: [follow, other]}),
      ],
    }),
    question(2, {type: 'text'}),
  ];
  expect(questionsAnswered({results: {description: '', questions}}).map(({id}) => id)).toEqual([1, 31]);
});

/**
 * A number is a tap on that answer, a string is the whole text of the field after typing.
 */
type Step = number | string;
// The last column tells two empty states apart: undefined where the text was never touched, null
// where a pick has cleared it.
test.each<[string, PollQuestion, Step[], number[], string | null | undefined]>([
  ['one pick takes the place of the other', first, [11, 12], [12], null],
  ['writing picks the own answer', first, [11, 'H'], [OWN], 'H'],
  ['another pick drops what was written', first, ['Hello', 12], [12], null],
  ['a second tap on the own answer empties it', first, ['Hello', OWN], [OWN], null],
  ['several picks in their order, each once', several, [23, 21, 23, 23], [21, 23], undefined],
  ['own words beside picks', several, [21, 'Hello', 23], [21, OWN, 23], 'Hello'],
  ['an own answer that is taken back is emptied', several, [21, 'Hello', OWN], [21], null],
  ['an emptied field stays picked', several, ['Hello', ''], [OWN], ''],
])('answering: %s', (_, asked, steps, picks, text) => {
  // Steps build on each other from no answers. For 23, 21, 23, 23 the picks go [23], [23, 21],
  // [21], [21, 23]: a pick that is taken back and made again moves to the end.
  const answers = steps.reduce(
    (now, step) => (typeof step === 'string' ? withText(asked, now, step) : withPick(asked, now, step)),
    noAnswers,
  );
  expect([answers.valuesById[asked.id], answers.customValuesById[asked.id]]).toEqual([picks, text]);
});

// Once the own answer is picked its length alone decides, so a pick beside it does not make up for
// two letters.
test.each<[string, number[], string | null, boolean]>([
  ['nothing', [], null, false],
  ['a pick', [21], null, true],
  ['two letters', [OWN], 'Hm', false],
  ['three letters', [OWN], 'Hmm', true],
  ['two letters beside a pick', [21, OWN], 'Hm', false],
])('a question is answered by %s', (_, picks, text, expected) =>
  expect(isAnswered(several, {valuesById: {2: picks}, customValuesById: {2: text}})).toBe(expected),
);

test('picks are sent in their order, then the own words; one question without an answer holds all back', () => {
  // OWN stands between the picks of question 2 to show that it is left out and the text put last.
  // Question 7 is not among those asked, so its pick is not sent.
  const valuesById = {1: [12], 2: [23, OWN, 21], 7: [71]};
  const answers = {valuesById, customValuesById: {1: null, 2: 'Hello'}};
  expect(answersToSend([first, several], answers)).toEqual({1: [12], 2: [23, 21, 'Hello']});
  expect(answersToSend([first, several, question(3)], answers)).toBeNull();
});

// Three digits count from the first that is not zero, and 99.96 rounds up to 100. The smallest
// case would come out of toPrecision as 2.00e-7, so it checks that the exponent is written out.
test.each([
  [undefined, '0%'],
  [0, '0%'],
  [0.5, '0.500%'],
  [5, '5.00%'],
  [33.3333, '33.3%'],
  [66.6667, '66.7%'],
  [99.96, '100%'],
  [0.0000002, '0.000000200%'],
])('the share %s is shown as %s', (percent, text) => expect(shareText(percent)).toBe(text));
