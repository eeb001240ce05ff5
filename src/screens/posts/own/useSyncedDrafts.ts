import {useEffect, useEffectEvent, useState} from 'react';
import {useCanAsk} from '#/components/coins/useNeeded';
import {useAppSelector} from '#/store/hooks';
import {selvarUserPostsRequestAction} from '#/store/slices/selvar';
import {useOwnRequest} from '#/store/useOwnRequest';
import {sendDrafts} from '../editor/postKeeper';
import {useDrafts} from './useDrafts';

type Send = ReturnType<typeof useOwnRequest>['send'];

/** Fetches the author's posts page by page, to the end also when the screen has been left. */
const fetchFrom = (page: number, send: Send, onPage: () => void): void =>
  send(selvarUserPostsRequestAction({page, callback: next => fetchFrom(next, send, onPage)}), onPage);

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
    // What was written here without a connection goes first.
    if (canAsk) void sendDrafts().then(() => fetchFrom(1, send, () => void takePage()));
  }, [canAsk, send]);

  // What is known stands while further pages come.
  const isLoading = drafts ? !drafts.length && isConnected && !hasAnswered : true;
  return {drafts: drafts ?? [], isLoading};
}
