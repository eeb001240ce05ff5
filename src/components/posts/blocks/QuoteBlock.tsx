/*
 * Draws a quotation mark beside the quoted text, with the author below. The mark is turned for
 * layouts that run from right to left and is hidden from screen readers, as it is mere decoration.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import {postTexts} from './postTexts';
import {TaggedText} from './TaggedText';

/** What somebody has said, and who. */
export function QuoteBlock({block}: {block: PostBlockOf<'quote'>}) {
  const {getStyle} = useApp();
  // A missing value or field becomes an empty text; without an author, the line below the quote is
  // left out.
  const {quote = '', author = ''} = block.value ?? {};
  return (
    <View style={getStyle(styles.block)}>
      <QVText plain aria-hidden style={getStyle(postTexts.quote)}>
        {utils.isRTL() ? '»' : '«'}
      </QVText>
      <View style={getStyle(styles.texts)}>
        <TaggedText text={quote} style={getStyle(postTexts.quote)} />
        {author ? <TaggedText text={author} style={getStyle(postTexts.author)} /> : null}
      </View>
    </View>
  );
}

const styles = styleTable({
  block: {flexDirection: 'row', gap: 8, paddingVertical: 4},
  texts: {flexShrink: 1, gap: 4},
});
