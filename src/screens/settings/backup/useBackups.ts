/*
 * Gives a screen the copies of the service that is on, and the actions of uploading, fetching and
 * removing them. list is the centre: it runs when the service changes and again after uploads and
 * removals, and a counter makes an outdated answer count for nothing. fetchCopy restores nothing
 * itself; it returns what restoreOf makes of the text, for the caller to confirm.
 */
import {useCallback, useEffect, useRef, useState} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {createBackup, parseBackup, type FolioBackupFile} from './backupFile';
import {restoreOf, type Restore} from './restore';
import {currentService, serviceOf, switchOff, type Service} from './services';

/**
 * One shared array, so that an empty list keeps its identity between renders.
 */
const none: FolioBackupFile[] = [];

const complain = () => utils.informUser({type: 'danger', message: utils.translate('error.title')});

const report = (Action: 'backup' | 'restore' | 'remove', Count: number) =>
  utils.eventReporter({analyticsEvent: 'BackupAction', data: {Action, Count, Language: utils.getLang()}});

/**
 * For example, ids a and b without file b leave a.
 */
const without = (ids: string[], files: FolioBackupFile[]) =>
  ids.filter(id => !files.some(file => file.id === id));

/** The copies in the service that is on, and what can be done with them. What is going on is marked by their ids. */
export function useBackups() {
  const service = useAppSelector(({pro}) => serviceOf(pro.backup_params));
  // The service is kept with its files, so that after a switch the copies of the former one aren't
  // shown as those of the new one.
  const [listed, setListed] = useState<{service: Service | null; files: FolioBackupFile[]}>();
  const [isListing, setListing] = useState(false);
  const [isUploading, setUploading] = useState(false);
  const [inProgress, setInProgress] = useState<string[]>([]);
  const [done, setDone] = useState<string[]>([]);
  const newest = useRef(0);

  const list = useCallback(async () => {
    const number = ++newest.current;
    const asked = currentService();
    setListing(asked !== null);
    // False once a newer listing has begun or the service has changed. The services are constant
    // objects, so comparing them by identity is enough.
    const isWanted = () => number === newest.current && asked === currentService();
    const files = asked
      ? await asked.client.list(() => {
          if (isWanted()) switchOff(asked);
        })
      : none;
    // A newer listing has its own wait to show, so an older one leaves the flag alone.
    if (number === newest.current) setListing(false);
    // Also reached after switchOff above, so ended access turns the service off without the error
    // message.
    if (!isWanted()) return null;
    // The copies that are listed already are still there.
    if (files) setListed({service: asked, files});
    else complain();
    return files;
  }, []);
  useEffect(() => afterTransition(() => void list()), [service, list]);

  const upload = async () => {
    if (!service || isUploading) return;
    setUploading(true);
    const copy = await createBackup(store.getState().app.folio_all);
    const isKept = await service.client.upload(copy);
    report('backup', 1);
    // Refreshes the list and at the same time shows whether the copy arrived, even if the upload
    // seemed to fail.
    const found = await list();
    // Only the answer may have been lost.
    if (!isKept && !found?.some(({name}) => name === copy.name)) complain();
    setUploading(false);
  };

  /** Fetches a copy, and tells what can be made of it; null when it can't be had. */
  const fetchCopy = async (file: FolioBackupFile): Promise<Restore | null> => {
    if (!service) return null;
    setInProgress(ids => [...ids, file.id]);
    setDone(ids => without(ids, [file]));
    const text = await service.client.download(file.id);
    // An empty text counts as a copy that can't be had.
    if (!text) {
      setInProgress([]);
      setDone([]);
      complain();
      return null;
    }
    setInProgress(ids => without(ids, [file]));
    setDone(ids => [...ids, file.id]);
    report('restore', 1);
    return restoreOf(parseBackup(text), utils.loggedIn());
  };

  const remove = async (files: FolioBackupFile[]) => {
    if (!service) return;
    setInProgress(ids => [...ids, ...files.map(({id}) => id)]);
    const isGone = await service.client.remove(files);
    report('remove', files.length);
    if (!isGone) complain();
    // The marks are taken away after the new list is in, so that a deleted copy doesn't look
    // untouched for a moment.
    await list();
    setInProgress(ids => without(ids, files));
    setDone([]);
  };

  return {
    service,
    files: listed && listed.service === service ? listed.files : none,
    isListing,
    isUploading,
    inProgress,
    done,
    upload,
    fetchCopy,
    remove,
    clearDone: () => setDone([]),
  };
}
