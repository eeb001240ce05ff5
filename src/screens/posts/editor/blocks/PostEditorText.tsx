/*
 * Edits the blocks that consist of a single text, from the title to a video's link. Stored text is
 * unfolded into written text with its tags, changed while the author types, and folded back by a
 * rule that depends on the block's type. In a paragraph the words before the caret decide whether
 * suggestions are shown, and a picked one is written back into the same text.
 */
import {useRef} from 'react';
import type {View} from 'react-native';
import {postTexts} from '#/components/posts/blocks/postTexts';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockChange, BlockEditorProps} from './blockEditor';
import {storedText, tagBegun, withPicked, writtenRuns, writtenText, type Written} from './tagMarkup';
import {useWriting} from './useWriting';
import {WritingField} from './WritingField';

type TextBlock = PostBlockOf<'title' | 'preview' | 'header' | 'text' | 'video'>;
type Type = TextBlock['type'];

/**
 * Decides both how the text is stored and whether it is drawn in runs. The two must agree, or tags
 * would be lost or not shown.
 */
const holdsTags = (type: Type) => type === 'text' || type === 'header';

/** A link that leads to no video leaves the block as it is. */
function changeOf(type: Type, written: Written): BlockChange | null {
  if (holdsTags(type)) return storedText(written);
  const {text} = written;
  // An empty link passes the check, so a video's link can be cleared. A half-typed one gives null.
  return type === 'video' && text && !utils.isYTLink(text) ? null : {value: text};
}

/** A block that is nothing but text. In a paragraph, people, hashtags and coins are suggested. */
export function PostEditorText(props: BlockEditorProps<TextBlock>) {
  const {getStyle, lang} = useApp();
  const {isOpen, actions} = props;
  const {type} = props.block;
  const box = useRef<View>(null);
  // Not every type of block has text_values, so those without it start with no tags.
  const [written, write] = useWriting(
    props,
    block => writtenText(block.value, 'text_values' in block ? block.text_values : []),
    now => changeOf(type, now),
  );

  const change = (text: string, caret: number) => {
    // Leaves the caret out on purpose of typing: a position set by an earlier pick must not be
    // forced on the field again.
    write(({tags}) => ({text, tags}));
    if (type !== 'text') return;
    const before = text.slice(0, caret);
    actions.suggest(
      tagBegun(before) && box.current
        ? {
            before,
            block: box.current,
            // The pick comes later than the typing, so it is applied to the newest text, with the
            // caret remembered from this call.
            insert: (tag, typed) => write(now => withPicked(now, tag, typed, caret)),
          }
        : null,
    );
  };

  return (
    <WritingField
      ref={box}
      text={written.text}
      caret={written.caret}
      runs={holdsTags(type) ? writtenRuns(written) : undefined}
      placeholder={lang(`selvar.editor.${type}Placeholder`)}
      isOpen={isOpen}
      isActive
      onText={change}
      padding={isOpen ? 8 : 0}
      textStyle={getStyle(postTexts[type])}
      style={getStyle(isOpen ? styles.open : styles.closed)}
    />
  );
}

/**
 * Both states have a border of the same width, so the border does not move the text when the block
 * opens.
 */
const styles = styleTable({
  // An open text has the block's whole frame to itself.
  open: {borderWidth: 2, borderColor: 'qvYellow', borderRadius: 12},
  closed: {borderWidth: 2, borderColor: 'transparent'},
});
