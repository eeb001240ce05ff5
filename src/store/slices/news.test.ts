/*
 * Feeds sequences of actions to the news reducer and checks what depends on their order: which
 * rubrics count as loading or failed, and what is kept when new lists or related articles arrive.
 */
import type {NewsPage} from '#/types/news';
import * as news from './news';

/**
 * The inner call with an undefined state yields the starting state; reduce then applies the
 * actions to it from left to right.
 */
const run = (...actions: {type: string}[]) =>
  actions.reduce(news.NewsReducer, news.NewsReducer(undefined, {type: ''}));
const ask = (rubric: number) => news.newsListRequestAction({rubric, page: 1});
const fail = (rubric: number) => news.newsListErrorAction({rubric});
const answer = (rubric: number) => news.newsListSuccessAction({rubric, updatedList: {}});

// After the actions, a row gives the keys expected in `list_fetching`, then those in `list_error`.
test.each([
  ['lists load side by side', [ask(3), ask(7), answer(7)], [3], []],
  ['one answer ends repeated requests of a list', [ask(5), ask(5), answer(5)], [], []],
  ['a failure is listed once', [ask(5), fail(5), fail(5), fail(6)], [], [5, 6]],
  ['a new request clears the failure', [fail(5), ask(5)], [5], []],
])('%s', (_, actions, list_fetching, list_error) => {
  expect(run(...actions)).toMatchObject({list_fetching, list_error});
});

test('all rubrics at once replace the lists and leave running requests alone', () => {
  const lists = {1: {page: 1} as NewsPage};
  expect(run(ask(3), news.newsAllSuccessAction(lists))).toMatchObject({
    list_payload: lists,
    list_fetching: [3],
  });
});

test('related articles of other articles stay', () => {
  const {get_similar_payload} = run(
    news.newsGetSimilarSuccessAction({10: []}),
    news.newsGetSimilarSuccessAction({12: []}),
  );
  expect(Object.keys(get_similar_payload)).toEqual(['10', '12']);
});
