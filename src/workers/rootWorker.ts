import type {Action} from 'redux';
import type {Task} from 'redux-saga';
import {call, cancelled, put, race, spawn, take} from 'typed-redux-saga';
import {canSend} from '#/client/requestControl';
import {watchTraffic} from '#/client/traffic';
import {tellRequestEnd} from '#/store/core/requestEnds';
import {appSetBackgroundAction} from '#/store/slices/app';
import {authSuccessAction} from '#/store/slices/user';
import {utils} from '#/utils';
import * as account from './account/account';
import * as alerts from './alerts/alerts';
import * as common from './app/common';
import * as start from './app/start';
import * as coins from './coins/coins';
import * as comments from './comments/comments';
import * as memes from './engagement/memes';
import * as polls from './engagement/polls';
import * as farming from './game/farming';
import * as bookmarks from './news/bookmarks';
import * as news from './news/news';
import * as notifications from './notifications/notifications';
import * as folio from './portfolio/folio';
import * as folioAlerts from './portfolio/folioAlerts';
import * as bookmarkedPosts from './posts/bookmarkedPosts';
import * as selvarComments from './posts/selvarComments';
import * as selvarFollows from './posts/selvarFollows';
import * as selvarLists from './posts/selvarLists';
import * as selvarPosts from './posts/selvarPosts';
import {logRequest, responseMonitor} from './responseMonitor';
import {refusal, type Worker} from './worker';

watchTraffic({onRequest: logRequest, onAnswer: responseMonitor});

const subjects: {latest?: Worker[]; every?: Worker[]}[] = [
  start,
  common,
  account,
  news,
  bookmarks,
  comments,
  coins,
  folio,
  folioAlerts,
  alerts,
  notifications,
  polls,
  farming,
  memes,
  selvarFollows,
  selvarLists,
  bookmarkedPosts,
  selvarPosts,
  selvarComments,
];

type Kind = Worker & {takesPlace?: boolean};

/** Each request kind by the type of its action. */
const kinds = new Map<string, Kind>(
  subjects.flatMap(({latest = [], every = []}) => [
    // Loading and searching: a newer request takes the place of a running one, whose answer is then not used.
    ...latest.map(worker => [worker.type, {...worker, takesPlace: true}] as const),
    // What runs to its end whatever is asked after it: details that load side by side, and all that a user did.
    ...every.map(worker => [worker.type, worker] as const),
  ]),
);

/**
 * Runs one request to its closing action; whatever goes wrong on the way, it is closed, and no other one suffers. It is
 * the request of whoever is signed in when it is made, and doesn't go on in the account of the next one.
 */
const guarded = ({run, fail}: Worker) =>
  function* (action: Action<string>) {
    const asker = utils.getUserParams().id;
    const hasLeft = () => asker !== undefined && utils.getUserParams().id !== asker;
    const isOthersSignIn = ({type}: Action) =>
      type === authSuccessAction.type && utils.loggedIn() && hasLeft();
    let isOpen = true;
    try {
      // Whoever leaves while a screen opens finds it loading when he is back, and not failed.
      while (!canSend()) yield* take(appSetBackgroundAction.type);
      if (hasLeft()) throw refusal;
      const {closing} = yield* race({closing: call(run, action), left: take(isOthersSignIn)});
      if (!closing) throw refusal;
      isOpen = false;
      yield* put(closing);
      tellRequestEnd(action, closing.type.endsWith('_SUCCESS') ? 'accepted' : 'refused');
    } catch (error) {
      if (error !== refusal) utils.metricaReportError('APP', `${action.type}; ${error}`);
      if (isOpen) yield* put(fail(action));
      tellRequestEnd(action, 'refused');
    } finally {
      if (yield* cancelled()) tellRequestEnd(action, 'dropped');
    }
  };

/** A story that is just running can't be stopped; its request may still be replaced. */
function stop(task: Task | undefined) {
  try {
    task?.cancel();
  } catch (error) {
    utils.metricaReportError('APP', String(error));
  }
}

/** Hands each request action to its worker, for the whole run. */
export function* rootWorker() {
  const running = new Map<string, Task>();
  while (true) {
    const action: Action<string> = yield* take(({type}: Action<string>) => kinds.has(type));
    const kind = kinds.get(action.type)!;
    const place = `${action.type} ${kind.listOf(action)}`;
    if (kind.takesPlace) stop(running.get(place));
    running.set(place, yield* spawn(guarded(kind), action));
  }
}
