import {useNavigation} from '@react-navigation/native';
import {useEffect, useState, useSyncExternalStore} from 'react';
import {closeScreen} from '#/components/closeScreen';
import {useAppBack} from '#/store/hooks/useAppBack';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {openPost} from './postKeeper';

const AUTOSAVE = 60_000;

/**
 * The post that a screen writes, and its keeper. What the server lacks is sent every minute, and when the author leaves the
 * app or the editor. What he has written elsewhere comes when he is back. The editor leaves with its user.
 */
export function useWrittenPost(opened: {uid?: string; isPublished?: boolean}) {
  const [keeper] = useState(() => openPost(opened));
  const post = useSyncExternalStore(keeper.subscribe, keeper.get);
  const [isRead, setRead] = useState(false);

  useEffect(() => {
    void keeper.read().then(() => setRead(true));
    return () => void keeper.close();
  }, [keeper]);

  const isInFront = useAppSelector(selectors.isInFront);
  useEffect(() => {
    if (!isRead) return;
    if (!isInFront) return void keeper.save();
    const timer = setInterval(() => void keeper.save(), AUTOSAVE);
    return () => clearInterval(timer);
  }, [keeper, isRead, isInFront]);
  useAppBack(() => void keeper.catchUp());

  const userId = useAppSelector(selectors.userId);
  const navigation = useNavigation();
  // What a guest writes stays open while he signs in.
  const hasAuthorLeft = post.owner !== undefined && post.owner !== userId;
  useEffect(() => {
    if (hasAuthorLeft) closeScreen(navigation);
  }, [hasAuthorLeft, navigation]);

  return {keeper, post, isRead};
}
