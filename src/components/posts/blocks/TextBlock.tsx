/*
 * Draws the four plain kinds of text block with the style named after their type, or nothing when
 * the text is empty.
 */
import {useApp} from '#/components/useApp';
import type {PostBlockOf} from '#/types/selvar';
import {postTexts} from './postTexts';
import {TaggedText} from './TaggedText';

type Props = {block: PostBlockOf<'title' | 'header' | 'preview' | 'text'>};

export function TextBlock({block}: Props) {
  const {getStyle} = useApp();
  // Not each of these types has text_values; without them the text gets no links.
  const tags = 'text_values' in block ? block.text_values : undefined;
  return block.value ? (
    <TaggedText
      text={block.value}
      tags={tags}
      style={[getStyle(postTexts[block.type]), block.type === 'header' && {marginTop: 8}]}
    />
  ) : null;
}
