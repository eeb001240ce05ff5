/*
 * Draws a caution icon beside a translated notice in a coloured box. It takes no props and checks
 * nothing, so whoever renders it decides when it applies.
 */
import {View} from 'react-native';
import {AlertText} from '#/components/text/AlertText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Tells that the coin has left the market. */
export function CoinDeprecated() {
  const {getColor, getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.box)}>
      <Icon name="caution" size={22} color={getColor('qvYellow')} />
      <AlertText numberOfLines={10} style={getStyle(styles.text)}>
        {lang('portfolio.detail.isNotCoin')}
      </AlertText>
    </View>
  );
}

/**
 * The height is only a minimum, so the box grows with a long translation or a large font, and
 * `flexShrink` makes the text wrap beside the icon.
 */
const styles = styleTable({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: 'qvRed',
  },
  text: {flexShrink: 1, fontSize: 12, lineHeight: 18, fontFamily: font(500), color: 'textWhite'},
});
