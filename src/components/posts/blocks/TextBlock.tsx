import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PostBlockOf} from '#/types/selvar';
import {TaggedText} from './TaggedText';

type Props = {block: PostBlockOf<'title' | 'header' | 'preview' | 'text'>};

export function TextBlock({block}: Props) {
  const {getStyle} = useApp();
  const tags = 'text_values' in block ? block.text_values : undefined;
  return block.value ? (
    <TaggedText text={block.value} tags={tags} style={getStyle(styles[block.type])} />
  ) : null;
}

const text = {fontSize: 12, lineHeight: 17, fontFamily: font(400), color: 'dark_light'} as const;
const styles = styleTable({
  title: {fontSize: 24, lineHeight: 30, fontFamily: font(600), color: 'dark_light'},
  header: {fontSize: 18, lineHeight: 25, fontFamily: font(600), color: 'dark_light', marginTop: 8},
  preview: text,
  text,
});
