/*
 * Edits a quote and its author in two fields that are stored as one value. Each field changes its
 * own half of the newest value, so both can be written in turn without one undoing the other.
 */
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {postTexts} from '#/components/posts/blocks/postTexts';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockEditorProps} from './blockEditor';
import {useWriting} from './useWriting';
import {WritingField} from './WritingField';

/** What somebody has said, and who. */
export function PostEditorQuote(props: BlockEditorProps<PostBlockOf<'quote'>>) {
  const {isOpen} = props;
  const {getStyle, lang} = useApp();
  // The empty strings come first and the stored value is spread over them. A block with only a
  // quote gets "" as its author, and a missing value leaves both empty, so the fields always start
  // with a text.
  const [{quote, author}, write] = useWriting(
    props,
    block => ({quote: '', author: '', ...block.value}),
    value => ({value}),
  );
  // Only the quote's field is marked as active, so it comes before the author's. The quotation
  // mark is decoration: it follows the layout's direction, is hidden from screen readers and is
  // not part of the stored quote.
  return (
    <View style={getStyle(styles.block)}>
      <View style={getStyle(styles.row)}>
        <QVText plain aria-hidden style={getStyle(postTexts.quote)}>
          {utils.isRTL() ? '»' : '«'}
        </QVText>
        <WritingField
          text={quote}
          placeholder={lang('selvar.editor.quotePlacholder')}
          isOpen={isOpen}
          isActive
          onText={text => write(now => ({...now, quote: text}))}
          textStyle={getStyle(postTexts.quote)}
          style={{flex: 1}}
        />
      </View>
      <ShadowContainer softShadow style={getStyle(styles.card)}>
        <WritingField
          text={author}
          placeholder={lang('selvar.editor.quoteAuthor')}
          isOpen={isOpen}
          onText={text => write(now => ({...now, author: text}))}
          padding={6}
          textStyle={getStyle(postTexts.author)}
        />
      </ShadowContainer>
    </View>
  );
}

const styles = styleTable({
  block: {gap: 8},
  row: {flexDirection: 'row', gap: 8},
  card: {borderRadius: 8, backgroundColor: 'default_bg_dark'},
});
