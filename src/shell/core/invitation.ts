import {runAfter} from '#/platform/running/timers';
import {pollsGetOneRequestAction} from '#/store/slices/polls';
import {store, type RootState} from '#/store/store';
import type {PollDetail} from '#/types/polls';
import {openDialog} from '../overlays/openDialog';

/** The user first sees what the app was opened for; in milliseconds. */
const PAUSE = 3000;

/** The first poll of the list, while nothing is in the way of inviting to it. */
export function pollToInviteTo({
  app,
  modals,
  nav,
  polls,
}: Pick<RootState, 'app' | 'modals' | 'nav' | 'polls'>) {
  const isFree = app.agreed && !modals.any_modal_active && nav.current !== 'PollScreen';
  return isFree ? polls.polls_payload.at(0) : undefined;
}

function invite() {
  const value = pollToInviteTo(store.getState());
  if (value) openDialog({type: 'base_promo', value});
}

/** The first polls have come: who hasn't answered the first of them yet is invited to it. */
export function inviteToPoll() {
  const [{id}] = store.getState().polls.polls_payload;
  const callback = (poll: PollDetail) => {
    if (!poll?.results) runAfter(PAUSE, invite);
  };
  store.dispatch(pollsGetOneRequestAction({poll_id: id, callback}));
}
