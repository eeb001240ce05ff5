/*
 * Fetches the invitation's picture, hands text and picture to the system's sharing, and then ends
 * the form. The second button leads to the form for a friend's code instead.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {GameButton} from '#/components/game/GameButton';
import {useApp} from '#/components/useApp';
import {share} from '#/platform/exchange/sharing';
import {utils} from '#/utils';
import type {Play} from '../gameProps';
import {reportInvitation} from '../reports';

type Props = {
  play: Play;
  /** The user has a friend's code. */
  onCode: () => void;
  onEnd: () => void;
};

/** Sends the user's invitation to a friend. */
export function InviteForm({play, onCode, onEnd}: Props) {
  const {lang} = useApp();
  const [isSending, setSending] = useState(false);
  const send = async () => {
    // Loading the picture takes time, and further taps meanwhile must not start another sharing.
    // The flag isn't set back, since sending finishes with onEnd.
    if (isSending) return;
    setSending(true);
    // This comes before the first await, so the game is already told to stay open when the app
    // leaves the front.
    play.setSharing(true);
    reportInvitation('Send link');
    // It goes out without a picture that doesn't come.
    const picture = await utils.getB64Image(play.invitationPicture()).catch(() => null);
    const end = await share({
      title: lang('farming.friends.sendLink'),
      message: play.invitation(),
      file: picture ? {address: picture, type: 'image/png'} : undefined,
    });
    // Where the invitation was copied instead of shared, a message tells the user so.
    if (end === 'copied') utils.informUser({type: 'success', message: lang('farming.copyDone')});
    onEnd();
    play.setSharing(false);
  };
  return (
    <View style={{gap: 16}}>
      <GameButton
        label={lang('farming.friends.sendLink')}
        isFetching={isSending}
        onPress={() => void send()}
        style={{height: 56}}
      />
      <GameButton
        red
        label={lang('farming.friends.referral.restore')}
        onPress={onCode}
        style={{height: 56}}
      />
    </View>
  );
}
