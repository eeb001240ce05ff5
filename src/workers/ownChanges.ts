import type {BookmarkChange} from '#/model/bookmarks';
import type {ApiResponse} from '#/types/api';
import type {FolioId} from '#/types/folio';
import type {SelvarRequests} from '#/types/selvar';
import {utils} from '#/utils';

type Ask<Asked extends unknown[], Data> = (...asked: Asked) => Promise<ApiResponse<Data>>;

let moments = 0;
/** A point in the order of questions and answers. The device's clock won't do: it may be set back. */
export const moment = () => ++moments;

/** Notes what the user changes: an answer that was asked for earlier lacks it, and would undo it on the device. */
function changes<Thing = unknown>() {
  const sent: {thing: Thing; userId: number; acceptedAt: number; ended: Promise<void>}[] = [];

  /** What the user has changed since that moment, or is still changing. */
  const since = (askedAt: number) =>
    sent
      .filter(({acceptedAt, userId}) => acceptedAt > askedAt && userId === utils.getUserId())
      .map(({thing}) => thing);

  /** The same request, which changes the thing that it names first. */
  const noting =
    <Asked extends [Thing, ...unknown[]], Data>(ask: Ask<Asked, Data>): Ask<Asked, Data> =>
    (...asked) => {
      const change = {thing: asked[0], userId: utils.getUserId(), acceptedAt: Infinity};
      const end = (isAccepted: boolean) => void (change.acceptedAt = isAccepted ? moment() : 0);
      const answer = ask(...asked);
      const ended = answer.then(
        ({ok}) => end(ok),
        () => end(false),
      );
      sent.push(Object.assign(change, {ended}));
      return answer;
    };

  /** The same question, asked when no change is on its way, and again when one has begun before its answer. */
  const settled = <Asked extends unknown[], Data>(ask: Ask<Asked, Data>): Ask<Asked, Data> =>
    async function read(...asked): Promise<ApiResponse<Data>> {
      const before = sent.length;
      await Promise.all(sent.map(({ended}) => ended));
      const answer = await ask(...asked);
      return before === sent.length ? answer : read(...asked);
    };

  /** The same question, asked again when a change was accepted before its answer. Who reads waits for no change. */
  const renewed = <Asked extends unknown[], Data>(ask: Ask<Asked, Data>): Ask<Asked, Data> =>
    async function read(...asked): Promise<ApiResponse<Data>> {
      const askedAt = moment();
      const answer = await ask(...asked);
      const isOld = sent.some(({acceptedAt}) => acceptedAt > askedAt && acceptedAt < Infinity);
      return isOld ? read(...asked) : answer;
    };

  return {since, noting, settled, renewed};
}

/** The user's changes to each part of the account. */
export const ownChanges = {
  blacklist: changes<{author_id: number}>(),
  bookmarks: changes<BookmarkChange>(),
  coinAlerts: changes(),
  commentReactions: changes<{commentId: number}>(),
  comments: changes(),
  folioAlerts: changes<FolioId>(),
  folios: changes(),
  follows: changes<SelvarRequests['SUBS_ACTION']>(),
  globalAlerts: changes(),
  memes: changes<{memeId: number}>(),
  notifications: changes(),
  postBookmarks: changes<{post_id: number}>(),
  postCommentReactions: changes<{comment_id: number}>(),
  postComments: changes<{post_id: number}>(),
  postReactions: changes<{post_id: number}>(),
  pushSettings: changes(),
  reactions: changes<{articleId: number}>(),
  settings: changes(),
};
