/*
 * Draws a small rounded label with a fixed word. It holds no condition of its own: whoever mounts
 * it has already decided that the article is stored, and places it through the style, which wins
 * over the tag's own.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Marks an article that can be read without a connection. */
export function OfflineNewsTag({style}: {style?: StyleProp<ViewStyle>}) {
  const {getStyle} = useApp();
  return (
    <View style={[getStyle(styles.tag), style]}>
      <QVText style={getStyle(styles.text)}>Offline</QVText>
    </View>
  );
}

/**
 * A minimum height, not a fixed one, lets the tag grow when its text gets taller.
 */
const styles = styleTable({
  tag: {
    minHeight: 16,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: 'qvLight',
  },
  text: {
    fontSize: 10,
    lineHeight: 14,
    maxFontSize: 12,
    fontFamily: font(500),
    color: 'qvDark',
    marginHorizontal: 2,
  },
});
