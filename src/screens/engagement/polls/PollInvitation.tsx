import {useState} from 'react';
import {Keyboard} from 'react-native';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {appGoToScreen} from '#/store/slices/app';
import {store} from '#/store/store';
import type {PollItem} from '#/types/polls';
import {utils} from '#/utils';
import {InvitationPage} from './InvitationPage';

const timer = new utils.TimeTracker();

function reportView({id}: PollItem) {
  const data = {
    Name: 'In-app Promo',
    Variant: 'Survey promo',
    VariantID: id,
    Language: utils.getLang(),
    ViewInterval: timer.time(),
  };
  utils.eventReporter({analyticsEvent: 'ScreenView', data});
}

/** Invites to take a poll. Who closes it sees it again at the next start, until the poll has been answered. */
export function PollInvitation(props: DialogProps<{value: PollItem | null}>) {
  const [poll, setPoll] = useState<PollItem | null>(null);
  const show = (next: PollItem | null) => {
    if (next === poll) return;
    Keyboard.dismiss();
    if (next) timer.start();
    else if (poll) reportView(poll);
    setPoll(next);
  };
  useDialog(props, ({value}) => {
    // Another dialog may have opened while this one was being fetched.
    if (value && !poll && store.getState().modals.any_modal_active) return;
    show(value);
  });

  const close = () => show(null);
  const take = () => {
    if (!poll) return;
    close();
    // The game may lie beneath the invitation, and makes way for a screen that is asked for like this.
    store.dispatch(appGoToScreen({screen: 'PollScreen', params: {item: poll}}));
  };
  return (
    <FullScreen isVisible={poll !== null} onClose={close}>
      {poll ? <InvitationPage poll={poll} onTake={take} onClose={close} /> : null}
    </FullScreen>
  );
}
