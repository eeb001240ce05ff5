/*
 * Draws a card with the name and price of the user's service and passes a tap on to its caller. It
 * holds no state and does not check that there is a service: UserProfile renders it only when the
 * service has a name.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {UserService} from '#/types/user';
import {utils} from '#/utils';

type Props = {data: Partial<UserService>; onPress: () => void};

/** The paid service in short; a tap leads to its page. */
export function UserProfileServices({data: {name, price}, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  // The icon points up. A quarter turn clockwise makes it point right, the way forward in
  // left-to-right languages; the opposite turn makes it point left for the others.
  const turned = {transform: [{rotate: utils.isRTL() ? '-90deg' : '90deg'}]};
  return (
    <DebouncedTouchable onPress={onPress} style={getStyle(styles.card)}>
      <View style={getStyle(styles.disc)}>
        <Icon name="dollar" size={18} color={getColor('qvGreen')} />
      </View>
      <View style={getStyle(styles.texts)}>
        <QVText plain numberOfLines={3} style={getStyle(styles.name)}>
          {name}
        </QVText>
        <QVText plain numberOfLines={3} style={getStyle(styles.price)}>
          $ {price}
        </QVText>
      </View>
      <Icon name="chevron_up" size={14} color={getColor('white_dark')} style={turned} />
    </DebouncedTouchable>
  );
}

/**
 * The two theme colours swap roles here: dark_white, the text colour of the surrounding blocks, is
 * the background, and white_dark the text. The texts take all free width, which pushes the chevron
 * to the far edge.
 */
const styles = styleTable({
  card: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: 'dark_white',
  },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white_dark',
  },
  texts: {flex: 1, alignItems: 'flex-start'},
  name: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'white_dark'},
  price: {fontSize: 14, lineHeight: 20, fontFamily: font(700), color: 'white_dark'},
});
