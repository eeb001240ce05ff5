/*
 * Puts a coin's description under a heading made of a translated word in capitals and the coin's
 * name in its own spelling.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {data: {name?: string; description?: string | null}; style?: StyleProp<ViewStyle>};

/** The description of a coin; without one, nothing. */
export function CoinAbout({data: {name = '', description}, style}: Props) {
  const {getStyle, lang} = useApp();
  // null, undefined and an empty string all end here, so a heading never stands without a text;
  // the hook above has to stay before this return.
  if (!description) return null;
  return (
    <View style={style}>
      <QVText role="heading" style={getStyle(styles.title)}>
        {lang('coinDetail.about').toUpperCase()} {name}
      </QVText>
      <QVText style={getStyle(styles.text)}>{description}</QVText>
    </View>
  );
}

const styles = styleTable({
  title: {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white', marginBottom: 8},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
