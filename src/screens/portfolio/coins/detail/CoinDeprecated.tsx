import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Tells that the coin has left the market. */
export function CoinDeprecated() {
  const {getColor, getStyle, lang} = useApp();
  return (
    <View role="alert" style={getStyle(styles.box)}>
      <Icon name="caution" size={22} color={getColor('qvYellow')} />
      <QVText numberOfLines={10} style={getStyle(styles.text)}>
        {lang('portfolio.detail.isNotCoin')}
      </QVText>
    </View>
  );
}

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
