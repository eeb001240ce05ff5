import {useNavigation} from '@react-navigation/native';
import {useEffect, useState, useSyncExternalStore} from 'react';
import {closeScreen} from '#/components/closeScreen';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';
import {openPost, type PostKeeper} from './postKeeper';

const AUTOSAVE = 60_000;

const tellSaved = (isSaved: boolean) =>
  isSaved && utils.informUser({type: 'success', message: utils.translate('selvar.draftSaved')});

/** Sends what the server lacks, and says so when that is done. */
export const saveAndTell = async (keeper: PostKeeper) => tellSaved(await keeper.save());

/**
 * The post that a screen writes, and its keeper. What the server lacks is sent every minute, when the connection is back,
 * and when the author leaves the app or the editor. The editor leaves with its user.
 */
export function useWrittenPost(opened: {uid?: string; isPublished?: boolean}) {
  const [keeper] = useState(() => openPost(opened));
  const post = useSyncExternalStore(keeper.subscribe, keeper.get);
  const [isRead, setRead] = useState(false);

  useEffect(() => {
    void keeper.read().then(() => setRead(true));
    return () => void keeper.close().then(tellSaved);
  }, [keeper]);

  const isInFront = useAppSelector(selectors.isInFront);
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  useEffect(() => {
    if (!isRead) return;
    void saveAndTell(keeper);
    if (!isInFront) return;
    const timer = setInterval(() => saveAndTell(keeper), AUTOSAVE);
    return () => clearInterval(timer);
  }, [keeper, isRead, isInFront, isConnected]);

  const navigation = useNavigation();
  const userId = useAppSelector(selectors.userId);
  // What a guest writes stays open while he signs in.
  const hasAuthorLeft = post.owner !== undefined && post.owner !== userId;
  useEffect(() => {
    if (hasAuthorLeft) closeScreen(navigation);
  }, [hasAuthorLeft, navigation]);

  return {keeper, post, isRead};
}
