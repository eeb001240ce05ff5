import {canSend} from '#/client/requestControl';
import {
  selvarDraftCreateRequestAction,
  selvarOwnPostRequestAction,
  selvarPostActionRequestAction,
} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {OwnPost, PostDraft} from '#/types/selvar';
import {utils} from '#/utils';

export const isOnline = () => store.getState().offline.isConnected;

/** How a request has ended; the server may well have done what it never answered. */
type End = 'accepted' | 'refused' | 'gone' | 'unanswered';

const endWith = (status?: number | null): End =>
  status === 404 ? 'gone' : status === null || status === 408 ? 'unanswered' : 'refused';

/** Saves (1) or publishes (2) a post on the server. `date`: when it comes out; other saves leave that as it is. */
export const tellServer = (
  post: PostDraft,
  {action, isAwaited, date}: {action: 1 | 2; isAwaited: boolean; date?: number},
) =>
  new Promise<End>(end => {
    // By the time an iPhone app is back in front, the server's copy may be another one.
    if (!isAwaited && !canSend()) return end('refused');
    const {date: _, ...text} = utils.appPostParams2ServerParams(post);
    const post_params = action === 1 ? {...text, ...(date && {date})} : undefined;
    const callback = (ok: boolean, status?: number | null) => end(ok ? 'accepted' : endWith(status));
    store.dispatch(
      selvarPostActionRequestAction({post_id: post.id!, action, post_params, isAwaited, callback}),
    );
  });

/** Makes a draft on the server and gives its id; none when that fails. */
export const makeServerDraft = (about: {title: string; asked?: string; isAwaited: boolean}) =>
  new Promise<number | undefined>(callback => {
    store.dispatch(selvarDraftCreateRequestAction({...about, callback}));
  });

/** The server's copy of a post, if there is one; null when no answer has come. */
export const findServerCopy = (post_id: number, isAwaited: boolean) =>
  new Promise<{post?: OwnPost} | null>(callback => {
    store.dispatch(selvarOwnPostRequestAction({post_id, isAwaited, callback}));
  });
