/*
 * Draws a full-width outlined button with an icon at its start and a translated label. It keeps no
 * state: the caller gives the icon, the text key and what a press does.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {View} from 'react-native';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';

/**
 * `style` is put after the button's own style, so a caller can override single values, such as the
 * height, and keep the rest.
 */
type Props = {icon: IconName; translationKey: TextKey; action?: () => void; style?: StyleProp<ViewStyle>};

/** One of the ways to sign in. */
export function ButtonWithIcon({icon, translationKey, action, style}: Props) {
  const {getColor, getStyle, lang} = useApp();
  return (
    <Button
      animate={false}
      deCap={false}
      text={lang(translationKey)}
      onPress={action}
      style={[getStyle(styles.button), style]}
      textStyle={getStyle(styles.label)}
    >
      <View style={getStyle(styles.icon)}>
        <Icon name={icon} size={24} color={getColor('dark_white')} />
      </View>
    </Button>
  );
}

/**
 * The icon is positioned absolutely and takes no width from the label. `start` rather than `left`
 * moves it to the other side in languages that run from right to left.
 */
const styles = styleTable({
  button: {
    width: '100%',
    height: 48,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: 'dark_white',
    backgroundColor: 'white_black',
  },
  icon: {position: 'absolute', start: 22},
  label: {
    marginHorizontal: 36,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_white',
  },
});
