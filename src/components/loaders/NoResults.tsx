/*
 * Centres a message in the space that results would fill, taking the caller's text or else a
 * translated default, and lets the caller's style win over the box's own.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

/** An empty search. */
export function NoResults({text, style}: {text?: string; style?: StyleProp<ViewStyle>}) {
  const {getStyle, lang} = useApp();
  // An empty string counts as a text, so it replaces the default too.
  return (
    <View style={[getStyle(styles.area), style]}>
      <QVText style={getStyle(styles.text)}>{text ?? lang('search.noResult')}</QVText>
    </View>
  );
}

const styles = styleTable({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  text: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_light',
    textAlign: 'center',
    paddingHorizontal: 16,
    // lifts it above the middle
    marginTop: -1.5 * AppConstants.headerHeight,
  },
});
