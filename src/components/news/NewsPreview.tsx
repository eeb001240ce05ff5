/*
 * Draws a summary as plain text in a block that fills the free room of its column. The text's own
 * style is followed by what writtenLike derives from the same text, so that part changes with the
 * content.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  previewText?: string;
  selectablePreview?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The summary at the top of a post. */
export function NewsPreview({previewText = '', selectablePreview = false, style}: Props) {
  const {getStyle} = useApp();
  return (
    <View style={[getStyle(styles.block), style]}>
      <QVText plain selectable={selectablePreview} style={[getStyle(styles.text), writtenLike(previewText)]}>
        {previewText}
      </QVText>
    </View>
  );
}

/**
 * The negative zIndex puts the block behind siblings that overlap it, and what reaches beyond its
 * edge is cut off.
 */
const styles = styleTable({
  block: {flexGrow: 1, zIndex: -1, overflow: 'hidden'},
  text: {
    fontSize: 12,
    lineHeight: 17,
    fontFamily: font(400),
    color: 'dark_light',
    marginTop: 18,
    marginBottom: 4,
  },
});
