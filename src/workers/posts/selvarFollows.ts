/*
 * Keeps track of whom and what the user follows, and loads the public lists of other users. Ids
 * and full records are held apart: user_subscriptions has the ids, and one field per type has the
 * records and their pages. A follow is noted in ownChanges when it is sent, and followedIds
 * consults these notes so that an answer requested earlier undoes none. The start of the lists
 * uses the same function.
 */
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarLists';
import {keepingIds, withId} from '#/model/idLists';
import {together} from '#/store/core/together';
import * as selvar from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {SelvarRequests, Subscriptions, SubscriptionType} from '#/types/selvar';
import {partOf, recordsOf, soundRecordsOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {moment, ownChanges} from '../ownChanges';
import {joinPages} from '../pages';
import {ask, refusal, worker} from '../worker';
import type {Selvar} from './postMarks';
import {isList, withResults} from './postPages';

const held = (state: RootState) => state.selvar;

const subsFields = {authors: 'selvar_author_subs', hashtags: 'selvar_hashtag_subs'} as const;

const followedThing = (asked: SelvarRequests['SUBS_ACTION']) =>
  asked.type === 'hashtags' ? asked.hashtag_id : asked.author_id;

/** What the server names as followed, but as the device has it where the user has changed it since. */
export function followedIds(
  {user_subscriptions}: Selvar,
  type: SubscriptionType,
  listed: {id: number}[] | null | undefined,
  askedAt: number,
) {
  // Authors and hashtags have separate ids, so a change to author 4 must not touch hashtag 4.
  const changes = ownChanges.follows.since(askedAt).filter(change => change.type === type);
  const ids = recordsOf(listed).map(({id}) => id);
  // For ids changed since, the held list decides. If the server names [3] while the user has left
  // 3 and followed 4, the result is [4].
  return keepingIds(ids, user_subscriptions[type], changes.map(followedThing));
}

const subscriptions = worker(selvar.selvarSubsRequestAction, selvar.selvarSubsErrorAction, function* (asked) {
  // Must come before the request, or a follow made while waiting would look older than the answer.
  const askedAt = moment();
  const data = yield* ask(api.selvarSubs, asked);
  // Without it nobody would be followed any more.
  if (!partOf(data).subscriptions) throw refusal;
  const {type, page} = asked;
  const state = yield* select(held);
  // The wider type lets one piece of code serve both fields, whose records differ.
  const record: Partial<Subscriptions<SubscriptionType>> = state[subsFields[type]];
  yield* put(
    together(
      selvar.selvarFieldActions({
        user_subscriptions: {
          ...state.user_subscriptions,
          [type]: followedIds(state, type, data.subscriptions, askedAt),
        },
        [subsFields[type]]: {
          subscriptions: joinPages(record.subscriptions, soundRecordsOf(data.subscriptions), page),
          [type]: withResults(partOf(record[type]), partOf(data[type]), page),
        },
      }),
    ),
  );
  return selvar.selvarSubsSuccessAction();
});

/**
 * The key, such as "authors 4", sends a follow and its withdrawal in their order, while other
 * authors need not wait.
 */
const sendFollow = ownChanges.follows.noting(
  oneByOne(api.selvarSubsAction, asked => `${asked.type} ${followedThing(asked)}`),
);

const follow = worker(
  selvar.selvarSubsActionRequestAction,
  selvar.selvarSubsActionErrorAction,
  function* (asked) {
    yield* ask(sendFollow, asked);
    // Read after the answer, so that two follows at the same time build on each other and neither
    // id is lost.
    const {user_subscriptions, selvar_my_payload} = yield* select(held);
    const ids = withId(user_subscriptions[asked.type] ?? [], followedThing(asked), asked.action);
    const value = {...user_subscriptions, [asked.type]: ids};
    yield* put(selvar.selvarReducerSetParam({key: 'user_subscriptions', value}));
    // An empty feed can't be pulled.
    if (!selvar_my_payload.posts?.length) yield* put(selvar.selvarMyRequestAction({page: 1}));
    return selvar.selvarSubsActionSuccessAction();
  },
);

const ofUser = worker(
  selvar.selvarPublicSubsRequestAction,
  selvar.selvarPublicSubsErrorAction,
  function* (asked) {
    const answer = yield* ask(api.selvarPublicSubs, asked);
    // Refused before the state is touched, so a list already held survives a senseless answer.
    if (!isList(answer)) throw refusal;
    const {selvar_public_subs: lists} = yield* select(held);
    // The same key tells the requests apart, so lists of two users, or with and without a search,
    // can load side by side.
    const key = selvar.publicListKey(asked);
    const value = {...lists, [key]: withResults(lists[key] ?? {}, answer, asked.page)};
    yield* put(selvar.selvarReducerSetParam({key: 'selvar_public_subs', value}));
    return selvar.selvarPublicSubsSuccessAction();
  },
  selvar.publicListKey,
);

export const latest = [ofUser];

export const every = [subscriptions, follow];
