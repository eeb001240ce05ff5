import {memo, type Ref} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import Sortable, {useItemContext} from 'react-native-sortables';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {lift} from '#/components/rows/lift';
import {useMoves} from '#/components/rows/Movable';
import {SlideRow} from '#/components/rows/SlideRow';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {BlockType, PostBlock} from '#/types/selvar';
import type {EditorActions} from './blocks/blockEditor';
import {editorOf} from './blocks/blockEditors';

type Props = {
  block: PostBlock;
  isOpen: boolean;
  isLast: boolean;
  actions: EditorActions;
  onRef?: Ref<View>;
};

/** While they are open, their inputs are their frames. */
const inputs = new Set<BlockType>(['title', 'preview', 'header', 'text', 'video']);

/** A framed block. It is drawn anew when the block is another record: a picture is too long a text to be compared. */
export const PostEditorRow = memo(function PostEditorRow({block, isOpen, isLast, actions, onRef}: Props) {
  const {getColor, getStyle} = useApp();
  const {isActive} = useItemContext();
  const moves = useMoves();
  const yellow = getColor('qvYellow');
  const border = useAnimatedStyle(() => ({
    borderColor: isOpen || isActive.get() ? yellow : 'transparent',
  }));
  const Editor = editorOf(block);
  const isInput = isOpen && inputs.has(block.type);
  return (
    <SlideRow isLast={isLast} disabled={isOpen} onDelete={() => actions.remove(block)}>
      {/* A held text selects its words; only a picture has none. */}
      <Sortable.Handle mode={isOpen && block.type !== 'image' ? 'non-draggable' : 'draggable'}>
        <ShadowContainer onRef={onRef} style={getStyle(styles.card)}>
          <Pressable
            // Screen readers and keyboards would find this one button in place of what is in an open block.
            {...(isOpen ? {accessible: false, tabIndex: -1} : {role: 'button', ...moves})}
            // A tap on what is in an open block isn't meant for its frame.
            onPress={({target, currentTarget}) => {
              if (!isOpen || target === currentTarget) actions.press(block);
            }}
            onLongPress={lift}
            style={isInput ? null : styles.frame}
          >
            {isInput ? null : <Animated.View style={[styles.border, border]} />}
            {Editor ? (
              <Editor key={String(isOpen)} block={block} isOpen={isOpen} actions={actions} />
            ) : (
              <View style={{height: 32}} />
            )}
          </Pressable>
        </ShadowContainer>
      </Sortable.Handle>
    </SlideRow>
  );
});

const styles = {
  ...styleTable({
    card: {marginHorizontal: 16, borderRadius: 12, backgroundColor: 'default_dark_grey'},
  }),
  frame: {padding: 8},
  border: {...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: 12, pointerEvents: 'none'},
} as const;
