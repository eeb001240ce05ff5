/*
 * Decides at the moment of a tap what sending means for this user: a sign-in dialog, an
 * explanation of the ban, or onSend. The explanation is a tooltip placed at the measured icon,
 * with a button that leads to the feedback form. What is drawn follows the props and the store,
 * while the tap itself asks utils.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import {Loader} from '#/components/loaders/Loader';
import {OnScreenPosMeasurer} from '#/components/reactions/OnScreenPosMeasurer';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {keepsFocus} from '#/platform/drawing/textField';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';

type Props = {
  /**
   * Swaps the icon for a loader and disables the button, so a second tap can't send again
   * meanwhile.
   */
  isSending: boolean;
  /** Something has been written. */
  isReady: boolean;
  /** The game's points fly off. */
  earnsPoints: boolean;
  onSend: () => void;
};

/** Sends a comment. Guests are asked to sign in, and those who are banned learn why. */
export function SendButton({isSending, isReady, earnsPoints, onSend}: Props) {
  const {getColor, getStyle, lang, open} = useApp();
  const say = useSpoken();
  const isBanned = useAppSelector(selectors.isBanned);
  // Empty while the loader stands in the icon's place. The view around the icon isn't collapsable,
  // since Android may otherwise drop it from the native tree and leave nothing to measure.
  const icon = useRef<View>(null);

  const explainBan = () => {
    // Without a profileStatus the title is empty and the reason reads "-".
    const {title = '', reason} = utils.getUserParams().profileStatus ?? {};
    icon.current?.measure((_x, _y, width, height, pageX, pageY) =>
      open({
        type: 'global_tooltip',
        value: {
          subtype: 'banned',
          position: {width, height, pageX, pageY},
          text: `${title}.\n${lang('user.bannedReason')}: ${reason || '-'}`,
          buttonText: lang('user.emailChangeGoTo'),
          mainAction: () => navigationRef.navigate('FeedbackScreen', {theme: 1, type: 'feedback'}),
        },
      }),
    );
  };
  // Guests come first, so the ban is looked up for signed-in users only. isReady just colours the
  // icon: onSend is also called when nothing has been written.
  const press = () => {
    if (!utils.loggedIn()) open({type: 'login_benefit', key: 'comments'});
    else if (utils.userBanned()) explainBan();
    else onSend();
  };

  return (
    <DebouncedTouchable
      aria-label={say('send')}
      aria-busy={isSending}
      disabled={isSending}
      onPress={press}
      style={getStyle(styles.button)}
      {...keepsFocus}
    >
      {isSending ? (
        <Loader size={24} />
      ) : (
        <View ref={icon} collapsable={false}>
          <Icon
            name={isBanned ? 'lock_empty' : 'send'}
            size={20}
            color={getColor(isReady ? 'dark_yellow' : 'light_medium')}
          />
        </View>
      )}
      {earnsPoints ? <OnScreenPosMeasurer adjustX={-3} /> : null}
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  // As wide as a finger; its icon stands where the bubble's triangle points.
  button: {width: 40, height: 46, alignItems: 'center', justifyContent: 'center'},
});
