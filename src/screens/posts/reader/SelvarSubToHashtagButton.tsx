import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {selvarSubsActionRequestAction} from '#/store/slices/selvar';

/** Brings the posts of a hashtag into the own feed, or no longer. */
export function SelvarSubToHashtagButton({id}: {id: number}) {
  const {lang} = useApp();
  const dispatch = useAppDispatch();
  const isFollowed = useAppSelector(({selvar}) => selvar.user_subscriptions.hashtags?.includes(id) ?? false);
  return (
    <Button
      text={lang(isFollowed ? 'selvar.unsub' : 'selvar.doSub')}
      disabledClickable={isFollowed}
      onPress={() =>
        dispatch(
          selvarSubsActionRequestAction({type: 'hashtags', hashtag_id: id, action: isFollowed ? -1 : 1}),
        )
      }
      style={{width: 'auto'}}
    />
  );
}
