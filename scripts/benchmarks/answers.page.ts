// Runs in the browser and measures what the workers do with large answers, from their arrival to the closing action.
import type {Action} from 'redux';
import {api} from '#/client/clients';
import {LATEST} from '#/constants/newsLists';
import {endOf} from '#/store/endOf';
import {appStartRequestAction} from '#/store/slices/app';
import {newsAllRequestAction, newsListRequestAction} from '#/store/slices/news';
import {startRootWorker, store} from '#/store/store';
import {rootWorker} from '#/workers/rootWorker';

const RUNS = 20;
/** Like the rows of a long list, which all look at the store. */
const SUBSCRIBERS = 300;

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];
const range = (count: number) => Array.from({length: count}, (_, index) => index);

async function timeOf(action: Action, body: string) {
  let arrived = 0;
  const answer = async () => {
    arrived = performance.now();
    return {ok: true, status: 200, problem: null, headers: {}, data: JSON.parse(body)};
  };
  Object.assign(api, {get: answer});
  const end = await endOf(action);
  if (end !== 'accepted') throw new Error(`${action.type} was ${end}`);
  return performance.now() - arrived;
}

startRootWorker(rootWorker);
for (const row of range(SUBSCRIBERS)) {
  store.subscribe(() => store.getState().coins.coins_list_payload.items?.[row]);
}

export async function startTime(body: string) {
  const times = [];
  for (const _run of range(RUNS)) times.push(await timeOf(appStartRequestAction({}), body));
  return median(times);
}

/** The times for page 2 and for the last page of one list, among the other lists of the news screen. */
export async function pageTimes(all: string, pages: string[]) {
  const second = [];
  const last = [];
  for (const _run of range(RUNS)) {
    await timeOf(newsAllRequestAction(), all);
    const times = [];
    for (const [index, page] of pages.entries()) {
      times.push(await timeOf(newsListRequestAction({rubric: LATEST, page: index + 1}), page));
    }
    second.push(times[1]);
    last.push(times[times.length - 1]);
  }
  return {second: median(second), last: median(last)};
}
