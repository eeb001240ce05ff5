/*
 * Shows whether a hashtag is followed, as the store's subscriptions have it, and turns that round
 * on a tap. It keeps no state of its own, so the label changes only when the store does.
 */
import {ifSignedIn} from '#/components/ifSignedIn';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {followOrNot} from '../followOrNot';

/** Brings the posts of a hashtag into the own feed, or no longer. */
export function SelvarSubToHashtagButton({id}: {id: number}) {
  const {lang} = useApp();
  // Subscriptions that aren't there yet read as not followed.
  const isFollowed = useAppSelector(({selvar}) => selvar.user_subscriptions.hashtags?.includes(id) ?? false);
  return (
    <Button
      text={lang(isFollowed ? 'selvar.unsub' : 'selvar.doSub')}
      disabledClickable={isFollowed}
      onPress={() => ifSignedIn(() => followOrNot.hashtags({id}, isFollowed))}
      style={{width: 'auto'}}
    />
  );
}
