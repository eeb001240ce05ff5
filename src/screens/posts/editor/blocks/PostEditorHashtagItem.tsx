/*
 * Draws one hashtag as a chip: the sign, a writing field and a delete button. It keeps no text of
 * its own: typing goes out through the callbacks, and the new text comes back as a prop. What is
 * not taken out of the props is handed on to the field as it is.
 */
import {useWindowDimensions, View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {postTexts} from '#/components/posts/blocks/postTexts';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {EntryButton} from './EntryButton';
import {LONGEST} from './hashtagChips';
import {WritingField} from './WritingField';

type Props = {
  text: string;
  /**
   * Serves both the field and the delete button, so that they open and rest together.
   */
  isOpen: boolean;
  isActive: boolean;
  onActive: () => void;
  onText: (text: string) => void;
  onDelete: () => void;
};

/** A hashtag as wide as its text. */
export function PostEditorHashtagItem({text, onDelete, ...field}: Props) {
  const {getColor, getStyle} = useApp();
  // The sign and the typed word share one style, so that they read as a single blue text.
  const textStyle = {...getStyle(postTexts.text), color: getColor('qvBlue')};
  // Limits the field to the window's width less 120, which leaves room for the sign and the
  // button: at 390 it grows to 270 at most.
  const {width} = useWindowDimensions();
  // The sign stands where the reading of its word begins.
  const isAgainstLayout = utils.isRTL() && !utils.isArabicText(text);
  // In a layout that runs from right to left, "calm" would get its sign on the right. Reversing
  // the row puts it back on the left, as in "#calm".
  return (
    <ShadowContainer softShadow style={getStyle(styles.chip)}>
      <View style={[getStyle(styles.tag), isAgainstLayout && {flexDirection: 'row-reverse'}]}>
        <QVText plain aria-hidden style={textStyle}>
          #
        </QVText>
        <WritingField
          {...field}
          text={text}
          placeholder="hashtag"
          maxLength={LONGEST}
          autoCapitalize="none"
          autoCorrect={false}
          textStyle={textStyle}
          style={{minWidth: text ? 34 : 48, maxWidth: width - 120}}
        />
      </View>
      <EntryButton
        label="delete"
        icon="trash_circled"
        size={18}
        isOpen={field.isOpen}
        isWarning
        onPress={onDelete}
      />
    </ShadowContainer>
  );
}

const styles = styleTable({
  tag: {flexDirection: 'row', alignItems: 'center', gap: 4},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingStart: 12,
    borderRadius: 16,
    backgroundColor: 'default_bg_dark',
  },
});
