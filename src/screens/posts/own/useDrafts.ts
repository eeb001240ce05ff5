import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';

/** The author's drafts and posts on this device, null until they are known; read anew whenever the screen is in front. */
export function useDrafts() {
  const [drafts, setDrafts] = useState<utils.DraftListEntry[] | null>(null);
  const userId = useAppSelector(selectors.userId);
  const isInFront = useIsFocused();
  const read = async () => setDrafts(await utils.getSelvarLocalDrafts());
  useEffect(() => {
    if (!isInFront) return;
    const readAnew = () => void utils.getSelvarLocalDrafts().then(setDrafts);
    readAnew();
    // An editor that has just closed still writes its last words.
    return utils.onDraftsChange(readAnew);
  }, [isInFront, userId]);
  return {drafts, read};
}
