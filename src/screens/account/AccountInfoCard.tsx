/*
 * Shows the picture, address, nickname and favourite coin of the account, and lets the user change
 * the picture and the coin. Address and nickname come from `record` and are fixed here: their lock
 * opens a tooltip that leads to the feedback form. Picture and coin come from `edited`, and each
 * way to change them ends in `change`, be it an upload, a generated picture or the coin screen's
 * callback. The request for a generated picture belongs to the parent, which can thus show that it
 * is running.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {pickSquarePicture} from '#/platform/exchange/pickPicture';
import type {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {avatarGenRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {AuthPayload} from '#/types/user';
import {utils} from '#/utils';
import type {Edited} from './ownProfile';
import {accountAction} from './profileReports';
import {ProfileRow} from './ProfileRow';

const AVATAR_SIDE = 320;
/**
 * That is 512000, and a picture of exactly this size still passes.
 */
const LARGEST_AVATAR = 500 * 1024;

/**
 * `avatar` is the parent's request, not one made here, so the card and the page around it see the
 * same `isRunning`.
 */
type Props = {
  record: AuthPayload;
  edited: Edited;
  change: (part: Partial<Edited>) => void;
  avatar: ReturnType<typeof useOwnRequest>;
};

/** Picture, address, nickname and favourite coin. */
export function AccountInfoCard({record, edited, change, avatar}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const navigation = useNavigation();
  const {image, favCoin} = edited;

  const upload = async () => {
    // A failure to pick is told to the user and then turned into null, so that it ends at the next
    // check. Leaving the picker without a picture ends there too, but without a message.
    const picture = await pickSquarePicture(AVATAR_SIDE).catch(() => {
      utils.informUser({type: 'warning', message: lang('user.avatarSizeTooltip')});
      return null;
    });
    if (!picture?.data) return;
    // The picture goes into the profile as a data address, so `image` holds either such a text or
    // the address of a generated picture.
    if (picture.size > LARGEST_AVATAR)
      utils.informUser({type: 'warning', message: lang('user.avatarSizeTooltip')});
    else change({image: `data:image/png;base64,${picture.data}`});
  };
  const generate = () => {
    // The link is merely dimmed while a request runs and can still be pressed, so a second press
    // has to be stopped here.
    if (avatar.isRunning) return;
    avatar.send(avatarGenRequestAction(), end => {
      if (end !== 'accepted') return;
      utils.eventReporter(accountAction('Change Avatar', 'Random'));
      // Read from the store at this moment, since a value selected while drawing would be the one
      // from before the answer.
      const answer = store.getState().user.avatar_generate_payload;
      // The payload may lack a `url`, and the picture is then set to an empty text.
      change({image: 'url' in answer ? answer.url : ''});
    });
  };
  // The reach of 13 on each side makes the icon of 18 a target of 18 + 2 × 13 = 44. Null, not
  // undefined, is what marks the coin as removed.
  const removeCoin = (
    <DebouncedTouchable aria-label={say('delete')} hitSlop={13} onPress={() => change({favCoin: null})}>
      <Reach by={13} />
      <Icon name="trash_circled" size={18} color={getColor('dark_white')} />
    </DebouncedTouchable>
  );
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <QVText style={getStyle(styles.small)}>{lang('user.avatar')}</QVText>
      <View style={getStyle(styles.avatarRow)}>
        <UserAvatar userPic={image} size={72} nickname={lang('user.avatar')} onPress={() => void upload()} />
        <View style={getStyle(styles.besideAvatar)}>
          <QVText style={getStyle(styles.small)}>{lang('user.avatarSizeTooltip')}</QVText>
          <DebouncedTouchable hitSlop={8} onPress={generate} style={avatar.isRunning && {opacity: 0.5}}>
            <QVText style={getStyle(styles.link)}>{lang('user.randomAvatar')}</QVText>
          </DebouncedTouchable>
        </View>
      </View>
      <ProfileRow
        label={lang('feedback.email')}
        value={record.email ?? ''}
        end={<Lock email={record.email} />}
      />
      <ProfileRow
        label={lang('user.nickname')}
        value={record.nickname ?? ''}
        end={<Lock email={record.email} />}
      />
      <ProfileRow
        label={lang('user.favCoin')}
        value={favCoin?.symbol ?? lang('user.favCoin.select')}
        picture={
          favCoin?.image ? (
            <QvBaseImage source={favCoin.image} width={14} height={14} style={{borderRadius: 7}} />
          ) : null
        }
        end={favCoin ? removeCoin : undefined}
        onPress={() =>
          navigation.navigate('AddCoinScreen', {type: 'favorite', callback: coin => change({favCoin: coin})})
        }
      />
    </ShadowContainer>
  );
}

/** Tells how a field can be changed that the user can't change himself. */
function Lock({email = ''}: {email?: string}) {
  // `email` falls back to an empty text, so the feedback form gets a string also when the record
  // has no address.
  const {getColor, getStyle, lang, open} = useApp();
  const say = useSpoken();
  const navigation = useNavigation();
  const icon = useRef<View>(null);
  // The tooltip needs the icon's place on the screen, which is measured at the press because the
  // page may have been scrolled. `measure` answers through a callback, so the tooltip opens from
  // there, and nothing happens when the icon is no longer mounted.
  const explain = () =>
    icon.current?.measure((_x, _y, width, height, pageX, pageY) =>
      open({
        type: 'global_tooltip',
        value: {
          subtype: 'feedback',
          mainAction: () => navigation.navigate('FeedbackScreen', {theme: 1, type: 'feedback', email}),
          position: {width, height, pageX, pageY},
          text: lang('user.emailChangeTooltip'),
          buttonText: lang('user.emailChangeGoTo'),
        },
      }),
    );
  // The ref sits on the touchable itself, so the measured box is the 24 by 24 of its style. With a
  // reach of 10 on each side the target is again 44.
  return (
    <DebouncedTouchable
      onRef={icon}
      hitSlop={10}
      aria-label={say('locked')}
      onPress={explain}
      style={getStyle(styles.lock)}
    >
      <Reach by={10} />
      <Icon name="input_lock" size={24} color={getColor('qvMedium')} />
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  card: {padding: 16, gap: 12, borderRadius: 8, backgroundColor: 'default_bg_dark'},
  avatarRow: {flexDirection: 'row', alignItems: 'center', gap: 16},
  besideAvatar: {flex: 1, gap: 8},
  small: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  link: {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'qvBlue'},
  lock: {width: 24, height: 24},
});
