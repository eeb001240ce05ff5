import {selvarDraftCreateRequestAction, selvarPostActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {PostDraft} from '#/types/selvar';
import {utils} from '#/utils';

/** How a request has ended; the server may well have done what it never answered. */
type End = 'accepted' | 'refused' | 'gone' | 'unanswered';

const endWith = (status?: number | null): End =>
  status === 404 ? 'gone' : status === null || status === 408 ? 'unanswered' : 'refused';

/** Saves (1) or publishes (2) a post on the server. */
export const tellServer = (post: PostDraft, action: 1 | 2, isAwaited: boolean) =>
  new Promise<End>(end => {
    const post_params = action === 1 ? utils.appPostParams2ServerParams(post) : undefined;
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
