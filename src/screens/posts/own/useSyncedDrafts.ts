import {useEffect, useEffectEvent, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk} from '#/store/hooks/useNeeded';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {selvarUserPostsRequestAction} from '#/store/slices/selvar';
import {sendDrafts} from './ownDrafts';
import {useDrafts} from './useDrafts';

type Send = ReturnType<typeof useOwnRequest>['send'];

/** Fetches the author's posts page by page, to the end also when the screen has been left. */
function fetchFrom(page: number, send: Send, onPage: () => Promise<void>) {
  let isLast = true;
  const callback = (next: number) => {
    isLast = false;
    fetchFrom(next, send, onPage);
  };
  send(selvarUserPostsRequestAction({page, callback}), async end => {
    await onPage();
    // What was written here without a connection goes last: by now it is known what other phones have published.
    if (isLast && end === 'accepted') await sendDrafts();
  });
}

/** The author's drafts and posts on this device, which are brought in step with the server whenever the screen is in front. */
export function useSyncedDrafts() {
  const {drafts, read} = useDrafts();
  const {send} = useOwnRequest();
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const canAsk = useCanAsk();
  const [hasAnswered, setAnswered] = useState(false);

  const takePage = useEffectEvent(async () => {
    await read();
    setAnswered(true);
  });
  useEffect(() => {
    if (canAsk) fetchFrom(1, send, () => takePage());
  }, [canAsk, send]);

  // What is known stands while further pages come.
  const isLoading = drafts ? !drafts.length && isConnected && !hasAnswered : true;
  return {drafts: drafts ?? [], isLoading};
}
