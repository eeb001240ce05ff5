/*
 * Draws each entry of a list as a row with its mark and its text. The numbers come from the
 * position, so the first entry, at 0, gets 1. No tags are passed to TaggedText, which then removes
 * the markers and makes no links.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {postTexts} from './postTexts';
import {TaggedText} from './TaggedText';

/** A list whose entries are numbered or marked by points. */
export function ListBlock({block}: {block: PostBlockOf<'numeric_list' | 'marked_list'>}) {
  const {getStyle} = useApp();
  // The text may shrink, so a long entry wraps beside its mark instead of running out of the row.
  return (
    <View role="list" style={getStyle(styles.list)}>
      {block.value?.map((text, at) => (
        <View key={at} role="listitem" style={getStyle(styles.item)}>
          <QVText plain style={getStyle(postTexts.text)}>
            {block.type === 'numeric_list' ? `${at + 1}.` : '•'}
          </QVText>
          <TaggedText text={text} style={[getStyle(postTexts.text), {flexShrink: 1}]} />
        </View>
      ))}
    </View>
  );
}

const styles = styleTable({
  list: {gap: 4},
  item: {flexDirection: 'row', gap: 8},
});
