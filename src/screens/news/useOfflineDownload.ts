import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {proDownloadedNews, proDownloadProgress} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {offlineStatus} from './offlineStatus';

async function noteSaved() {
  store.dispatch(proDownloadedNews(await utils.getOfflineNewsIds()));
}

/** Saves the articles of the last day for reading offline, when the user asks for it or by itself. */
export function useOfflineDownload() {
  const latest = useAppSelector(({news}) => news.latest_payload, isEqual);
  const saved = useAppSelector(({pro}) => pro.downloaded_news);
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const {enabled, type, no_images} = useAppSelector(({pro}) => pro.offline_params);
  const [download, setDownload] = useState<'running' | 'cancelled' | null>(null);
  const isCancelled = useRef(false);
  const hasBegun = useRef(false);

  const status = offlineStatus({latest, saved, connected});
  const canStart = status === 'ready' && download === null;

  const start = () => {
    if (!canStart) return;
    isCancelled.current = false;
    setDownload('running');
    store.dispatch(proDownloadProgress(0));
    void utils.downloadOfflineNews({
      latest_payload: latest,
      no_images,
      progress_action: percent => store.dispatch(proDownloadProgress(percent)),
      cancelCheckCallback: () => isCancelled.current,
      doneCallback: () => void noteSaved().finally(() => setDownload(null)),
    });
  };
  const cancel = () => {
    isCancelled.current = true;
    setDownload('cancelled');
  };

  // What the background task has saved meanwhile counts too.
  useEffect(() => void noteSaved(), []);

  const loadsItself = enabled && type === 'load_auto';
  // Whoever chooses that later hasn't asked for a download at this moment: it begins with the next news.
  const [wanted, setWanted] = useState({latest, isWanted: loadsItself});
  if (wanted.latest !== latest) setWanted({latest, isWanted: loadsItself});
  // Once for each opening of the app: what can't be had isn't asked for again and again.
  const startsItself = wanted.isWanted && loadsItself && canStart;
  const startItself = useEffectEvent(start);
  useEffect(() => {
    if (!startsItself || hasBegun.current) return;
    hasBegun.current = true;
    const timer = setTimeout(() => startItself(), 0);
    return () => clearTimeout(timer);
  }, [startsItself]);

  return {
    isShown: enabled,
    status: download === 'cancelled' ? ('waiting' as const) : status,
    isRunning: download === 'running',
    start,
    cancel,
  };
}
