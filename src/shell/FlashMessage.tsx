/*
 * Draws a single message as a coloured strip with an icon before its text. The type of the message
 * picks the entry of looks for the icon and text colours and the entry of the same name in styles
 * for the ground, so both tables must keep the same four keys. It holds no state: timing and
 * removal are left to the component that draws it.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import type {Message} from '#/platform/exchange/messages';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

const looks = {
  danger: {icon: 'close_circled', iconColor: 'white', text: 'white'},
  success: {icon: 'check_circled', iconColor: 'white', text: 'white'},
  neutral: {icon: 'info', iconColor: 'dark_white', text: 'dark_white'},
  warning: {icon: 'info_caution', iconColor: 'qvRed', text: 'qvDark'},
} as const;

type Props = {message: Pick<Message, 'type' | 'message'>; style?: StyleProp<ViewStyle>};

/** The strip of one message. */
export function FlashMessage({message: {type, message}, style}: Props) {
  const {getColor, getStyle} = useApp();
  // A type without an entry is drawn as a warning; the ground falls back in the same way below.
  const {icon, iconColor, text} = looks[type] ?? looks.warning;
  // Off iOS this is false, which a style list skips. The ground of the type stands last in that
  // list and so wins over a background in the caller's style.
  const shadow = utils.getPlatform() === 'ios' && AppConstants.shadow;
  return (
    <View style={[getStyle(styles.strip), shadow, style, getStyle(styles[type] ?? styles.warning)]}>
      <Icon name={icon} size={24} color={getColor(iconColor)} />
      <QVText plain style={[getStyle(styles.text), {color: getColor(text)}]}>
        {message}
      </QVText>
    </View>
  );
}

const styles = styleTable({
  strip: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    borderRadius: 16,
    zIndex: 1000,
  },
  text: {flexShrink: 1, marginStart: 12, fontSize: 14, lineHeight: 18, fontFamily: font(500)},
  danger: {backgroundColor: 'qvRed'},
  success: {backgroundColor: 'qvGreen'},
  neutral: {backgroundColor: 'white_dark', borderWidth: 1, borderColor: 'light_medium'},
  warning: {backgroundColor: 'qvYellow'},
});
