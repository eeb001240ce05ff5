import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import {TaggedText} from './TaggedText';

/** What somebody has said, and who. */
export function QuoteBlock({block}: {block: PostBlockOf<'quote'>}) {
  const {getStyle} = useApp();
  const {quote = '', author = ''} = block.value ?? {};
  return (
    <View style={getStyle(styles.block)}>
      <QVText plain aria-hidden style={getStyle(styles.quote)}>
        {utils.isRTL() ? '»' : '«'}
      </QVText>
      <View style={getStyle(styles.texts)}>
        <TaggedText text={quote} style={getStyle(styles.quote)} />
        {author ? <TaggedText text={author} style={getStyle(styles.author)} /> : null}
      </View>
    </View>
  );
}

const styles = styleTable({
  block: {flexDirection: 'row', gap: 8, paddingVertical: 4},
  texts: {flexShrink: 1, gap: 4},
  quote: {fontSize: 14, lineHeight: 23, fontFamily: font(600), fontStyle: 'italic', color: 'dark_light'},
  author: {fontSize: 12, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
});
